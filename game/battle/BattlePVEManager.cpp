/*
 * Runs one battle against the boss, from loading the heroes to settling the result. Once loaded,
 * frameStep walks the heroes in; between the start event and the end it takes events from the
 * queue and hands them to a hero or the boss, and a hero reports the end of his turn through
 * GetEventFinish. Hits arrive as dispatcher events or direct calls. They are scaled by fightCount,
 * which fixes the boss's full blood, and by fightTotalValue, which decides whether the team is
 * strong. PlayersDead and BossDead lead to GameOver, which acts once until BuyCallHelpToRelive
 * reopens the battle.
 */
#include "game/battle/BattlePVEManager.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include "game/basics/IGameInterface.h"
#include "game/battle/BattlePlayer.h"
#include "game/battle/PVEBoss.h"
#include "game/battle/rules/BattleEvents.h"
#include "game/battle/rules/HeroPuzzle.h"
#include "game/battle/rules/PVEFigterManager.h"
#include "game/battle_screens/UIPVEFightAccount.h"
#include "game/battle_screens/UIPVEGameRun.h"
#include "game/battle_screens/UIPVEGiftPush.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/PendingRewards.h"
#include "game/core/RunChoice.h"
#include "game/facade/NimUIInterface.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/pets/rules/PetModelManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/pets/PetControl.h"
#include "game/sounds/PVEMusicManager.h"

// The boss's blood by the number of battles won today, and the fight value above which a team counts as strong against him.
static constexpr int BossBloods[] = {100'000, 150'000, 200'000, 250'000, 300'000, 350'000, 400'000, 450'000, 500'000, 1'000'000};
// Read with the same index as BossBloods, so both arrays need the same length and an index already
// clamped by LoadRoleModel.
static constexpr int fightMarks[] = {1500, 2000, 3000, 4500, 5500, 6500, 7500, 8500, 10000, 10000};
// The reward by the same number, after the win has raised it.
static constexpr const char* PVERewards[] = {
    "2_2000,1000_1,1100_1",          "1_10,2_2000,1002_1,3_1",        "1_10,2_2000,1000_1,1002_1",
    "1_30,2_2000,1000_2,1002_2",     "1_10,2_2000,1000_3,3_3",        "1_10,2_2000,1000_3,1002_3",
    "1_20,2_3000,1000_4,1002_4,3_8", "2_3000,3_4,1000_4,31_1",        "1_50,2_3000,1002_5,1000_5,1116_1",
    "1_50,2_4000,1002_5,3_5",        "2_5000,1_30,1002_3,3_3,1000_3",
};
static constexpr int PIECE_WIN = 3;                             // the day's third victory adds a piece of a hero's puzzle
static constexpr int SKILL_PERCENT[] = {8, 12, 8, 12, 10, 10};  // of the boss's blood, from 技能_角色1技能1 on
static constexpr int BOSS_SKILL_70 = 300, BOSS_SKILL_50 = 500;  // damage of the boss's skill, by the share of his blood that is left
static constexpr int BOSS_SKILL_25[] = {450, 600};              // at least, and below
static constexpr float SKILL_FLIGHT = 0.5f;                     // seconds until a skill hits
static constexpr const char* PET_MARK = "world/battle/fazhen2";

// The side is ENEMY for the boss and slot + 1 for a hero, so the first hero's bar is 1 and the
// second's is 2.
static void fillBar(int blood, int side) {
    GameEventDispatcher::dispatcherEvent(ArenaBloodEvent(EArenaData::ARENA_类型_初始血量, blood, false, side));
}

void BattlePVEManager::created() {
    self = this;
    GameEventDispatcher::addListener(this, &BattlePVEManager::OnQTEResultEvent);
    GameEventDispatcher::addListener(this, &BattlePVEManager::OnGetPVEUIEvent);
    GameEventDispatcher::addListener(this, &BattlePVEManager::OnPlayerAttackEvent);
}

// A battle can be left while it is paused, and the menus need a running clock.
void BattlePVEManager::removed() { Stage::current().timeScale = 1; }

void BattlePVEManager::frameStep(float dt) {
    if (isLoaded && !isAllArrived)
        walkIn(dt);
    // The queue is served before the boss's blood is checked, so a skill queued by CheckBossLogic
    // starts in the next frame at the earliest. In the teaching battle that check is left out,
    // because its events are fixed.
    if (isGameStart && !isGameEnd) {
        CheckFightEvent();
        if (isTeachFristEnterPVE)
            CheckBossLogic();
    }
    // Set anew in every frame after loading, so a time scale set elsewhere lasts only until the
    // next frame.
    if (isLoaded)
        Stage::current().timeScale = NimUIInterface::instance->getGamePauseState() ? 0 : 1;
}

// --- The start ---

Routine BattlePVEManager::LoadRoleModel(int player1Id, int pet1Id, int player2Id, int pet2Id) {
    isBloodLessThen70 = isBloodLessThen50 = isBloodLessThen25 = false;
    // The clamped number is kept for the whole battle. A win raises the stored count, but the
    // boss's full blood and the mark for a strong team stay those of the battle that was loaded.
    fightCount = clamp(PVEFigterManager::FigherCount(), 0, PVEFigterManager::LAST_FIGHT);
    PVEBoss::instance->SetAngryState();
    PVEIds[0] = {player1Id, pet1Id};
    PVEIds[1] = {player2Id, pet2Id};
    fightTotalValue = GetTotalFight();
    survivalNum = backRoleCount();
    for (int slot = 0; slot < BattleSetup::HEROES; ++slot)
        InitObject(slot);
    AWAIT(nextFrame());

    GameConfig::gameInterface->AfterLoadingEvent();
    for (const Ref<BattlePlayer>& hero : battlePlayer)
        if (hero->isPresent())
            hero->playRun();
    // From here on frameStep walks the heroes in and follows the pause state; until then it does
    // neither.
    isLoaded = true;
    UIPVEGameRun::Show();
}

// Fills one slot with its hero and pet, both loaded under the hero's node. A slot without a hero
// is only hidden and stays in battlePlayer, which is why other loops ask isPresent first.
void BattlePVEManager::InitObject(int slot) {
    BattlePlayer& hero = *battlePlayer.at(slot);
    const BattlePlayerModel member = PVEIds[slot];
    if (!member.hasHero())
        return hero.node().setActive(false);
    const RoleModelItem figure = RoleModelManager::instance->loadRoleModel(HeroId(member.id), hero.node(), RoleFigure::Run);
    const Ref<Node> pet = member.hasPet() ? PetModelManager::getPetGameShownModel(PetId(member.petId), false, hero.node()).gamePrefab : nullptr;
    if (pet && Templates::current().has(PET_MARK))
        Templates::current().copy(PET_MARK, *pet);
    // Has to be set before SetModelControl, which looks up the weapon and the hero's own attack
    // clip by roleId. The wing comes last because it belongs to the figure taken over there.
    hero.roleId = member.id;
    hero.SetModelControl(*figure.prefab, figure.extraData, pet);
    hero.SetModelWing();
}

// Moves both slots towards their goals and counts the arrivals afresh in each frame. At speed 100
// and a frame of 0.02 seconds the step is 2: up to 2 units along the way to the goal, then 2 more
// along the world's z axis. Whoever is there first is pushed past his goal and set back on it
// until the other has arrived too.
void BattlePVEManager::walkIn(float dt) {
    const float step = playerMoveSpeed * dt;
    int arrived = 0;
    for (int slot = 0; slot < BattleSetup::HEROES; ++slot) {
        BattlePlayer& hero = *battlePlayer.at(slot);
        Node& place = hero.node();
        const Vec3 goal = arrivedPoint.at(slot)->localPosition(), way = goal - place.localPosition();
        place.move(normalised(way) * min(step, length(way)));
        place.setWorldPosition(place.worldPosition() + Vec3{0, 0, step});
        // Arrival is judged by the world's z alone; any sideways remainder is removed by setting
        // him on the goal.
        if (arrivedPoint[slot]->worldPosition().z > place.worldPosition().z)
            continue;
        place.setLocalPosition(goal);  // an empty slot comes along, because the camera looks between the two
        if (hero.isPresent())
            hero.modelControl->PlayStand();
        ++arrived;
    }
    isAllArrived = arrived == BattleSetup::HEROES;
}

// Opens the fight when the display reports its start. The heroes must already stand in their
// places, because SetPlayerInitDate records where they stand as the spot they return to after a
// turn. Blood and attack are set before AttackLogicStart.
void BattlePVEManager::OnGetPVEUIEvent(PVEUIEvent& event) {
    if (event.message != PVEUIEvent::START)
        return;
    isGameStart = true;
    fillBar(bossBlood(), ArenaBloodEvent::ENEMY);
    for (int slot = 0; slot < BattleSetup::HEROES; ++slot)
        fillBar(BattleSetup::FULL_BLOOD, slot + 1);
    PVEBoss::instance->SetNormalDate(bossBlood());
    SetPlayerInitDate();
    for (const Ref<BattlePlayer>& hero : battlePlayer)
        if (hero->isPresent())
            hero->AttackLogicStart();
    PVEBoss::instance->AttackLogicStart();
    PVEBoss::instance->SetFingerCollider(isTeachFristEnterPVE);
    // The teaching battle gets its lesson queued at once, and the lent fight value is added to the
    // team's own, which makes the taps in SkillFingerHitBoss stronger.
    if (!isTeachFristEnterPVE) {
        AddEventAtIndex(FightEventList::TEACH_SKILL);
        fightTotalValue = float(teachPlayerFight) + GetTotalFight();
    }
}

void BattlePVEManager::SetPlayerInitDate() {
    for (int slot = 0; slot < BattleSetup::HEROES; ++slot)
        if (const BattlePlayerModel member = PVEIds[slot]; member.hasHero()) {
            // The lent value replaces a hero's attack only if his own is 0 and the battle is the
            // teaching one. With 5000, BattlePlayer takes 5000 / 100000, or 5%, of the boss's full
            // blood in a turn.
            const int attack = int(PVEFigterManager::CalcPVEFighter(member.id, member.petId));
            battlePlayer.at(slot)->SetNormalDate(attack == 0 && !isTeachFristEnterPVE ? teachPlayerFight : attack);
        }
}

// --- The queue ---

void BattlePVEManager::GetEventFinish() {
    fightEventList.finish();
    isBossCanFingerHit = true;
}

// Starts the next event if the queue hands one over; an empty name means there is nothing to start
// in this frame. The branches only set the event going and return at once for a hero's turn, which
// then runs on as a routine over many frames.
void BattlePVEManager::CheckFightEvent() {
    const std::string event = fightEventList.start();
    if (event.empty())
        return;
    // Taps on the boss count only during events that would still admit a skill; GetEventFinish
    // allows them again.
    isBossCanFingerHit = fightEventList.placeForSkill() != FightEventList::REFUSED;
    PVEBoss& boss = *PVEBoss::instance;
    if (event == FightEventList::TURN[0])
        battlePlayer.at(0)->PlayerAttackLogic();
    else if (event == FightEventList::TURN[1])
        battlePlayer.at(1)->PlayerAttackLogic();
    else if (event == FightEventList::BOSS_ATTACK)
        boss.BossAttackLogic();
    else if (event == FightEventList::TEACH_SKILL)
        boss.TeachSkillLogic();
    else if (event == FightEventList::SKILL_70)
        boss.BossSkillAttackLogic(BOSS_SKILL_70);
    else if (event == FightEventList::SKILL_50)
        boss.BossSkillAttackLogic(BOSS_SKILL_50);
    else if (event == FightEventList::SKILL_25)
        boss.BossSkillAttackLogic(Random::current().range(BOSS_SKILL_25[0], BOSS_SKILL_25[1]));
}

// A strong team suffers one light skill, any other team two heavy ones.
void BattlePVEManager::CheckBossLogic() {
    // Queues a skill once the boss has less than the given share of his full blood, and returns
    // true only in the call that queues it. The flag keeps it from being queued again in later
    // frames.
    const auto passes = [this](double share, bool& queued, const char* skill) {
        if (queued || PVEBoss::instance->curHp >= share * bossBlood())
            return false;
        AddEventAtIndex(skill);
        return queued = true;
    };
    // At most one skill is queued in a frame. If one hit takes the boss of a weaker team from 60%
    // to 20%, SKILL_50 is queued now and SKILL_25 in the next frame, when the first flag is
    // already set.
    if (isStrong())
        passes(0.7, isBloodLessThen70, FightEventList::SKILL_70);
    else if (!passes(0.5, isBloodLessThen50, FightEventList::SKILL_50))
        passes(0.25, isBloodLessThen25, FightEventList::SKILL_25);
}

// --- The team ---

int BattlePVEManager::backIndexOfRole(int roleId) const { return PVEIds[0].id != roleId && PVEIds[1].id == roleId; }
int BattlePVEManager::backRoleCount() const { return PVEIds[0].hasHero() + PVEIds[1].hasHero(); }
// The range is tested first, so a false result also tells the caller that the slot may be used as
// an index, as BossNormalAttackFightBack does.
bool BattlePVEManager::BackIsPlayerLivingByIndex(int i) const { return i < 0 || i >= int(battlePlayer.size()) || battlePlayer[i]->isSelfDead; }

float BattlePVEManager::GetTotalFight() const {
    return PVEFigterManager::CalcPVEFighter(PVEIds[0].id, PVEIds[0].petId, PVEIds[1].id, PVEIds[1].petId);
}

void BattlePVEManager::SetPlayersWeapon(int arrayIndex, int weaponId) {
    fightTotalValue = GetTotalFight();
    battlePlayer.at(arrayIndex)->modelControl->SetWeaponId(weaponId);
}

// The new pet must be entered before the sum is taken, or the team's strength would still be that
// of the old one.
void BattlePVEManager::UpdateAllIds(int roleId, int petId) {
    PVEIds[backIndexOfRole(roleId)].petId = petId;
    fightTotalValue = GetTotalFight();
}

int BattlePVEManager::bossBlood() const { return BossBloods[fightCount]; }
// A value equal to the mark isn't enough: in the day's first battle 1500 is not strong, 1501 is.
// The answer can change during a battle, because a new pet or weapon renews fightTotalValue.
bool BattlePVEManager::isStrong() const { return fightTotalValue > float(fightMarks[fightCount]); }

// --- Hits ---

void BattlePVEManager::BossHurtedByNromalAttack(double value) { PVEBoss::instance->OnSelfHurt(int(bossBlood() * value), false); }

// Ends the defence for everyone: the attacked hero reacts and resumes his clip himself, the other
// one only resumes. The blood is taken last, after the clips run again.
void BattlePVEManager::OnQTEResultEvent(BossQTEResultEvent& event) {
    PVEBoss::instance->QTEResultLogic(event.isSuccess, attackedRoleSide);
    for (int slot = 0; slot < BattleSetup::HEROES; ++slot)
        if (slot == int(attackedRoleSide))
            battlePlayer.at(slot)->QTEResultLogic(event.isSuccess);
        else
            battlePlayer.at(slot)->modelControl->ResumeAnimation();
    BossNormalAttackFightBack(event.isSuccess);
}

// A successful defence costs the boss a random share of his full blood for each tap. Against
// 100,000 that is 3,000 to 5,000 a tap for a strong team and 2,000 to 3,000 for another. A failed
// one costs the attacked hero a fixed amount a tap, unless he is dead.
void BattlePVEManager::BossNormalAttackFightBack(bool isBack) {
    if (isBack) {
        const float share = isStrong() ? Random::current().range(0.03f, 0.05f) : Random::current().range(0.02f, 0.03f);
        PVEBoss::instance->OnSelfHurt(int(share * float(bossBlood()) * BattleSetup::QTE_TAPS), false);
    } else if (const int slot = int(attackedRoleSide); !BackIsPlayerLivingByIndex(slot))
        battlePlayer[slot]->OnSelfHurt((isStrong() ? QTEArrivedDemage : QTENotArrivedDemage) * BattleSetup::QTE_TAPS, false);
}

void BattlePVEManager::BossSkillToPlayers(int demage) {
    for (const Ref<BattlePlayer>& hero : battlePlayer)
        if (hero->isPresent())
            hero->BossSkillAttackLogic(demage);
}

void BattlePVEManager::OnPlayerAttackEvent(ArenaAttackEvent& event) {
    // The subtraction is unsigned, so a type before the first skill wraps to a huge number and the
    // one comparison rejects both ends. This needs the six skills to follow one another in the
    // enum. The third skill gives index 2, thus 8%: 12,000 of 150,000.
    const unsigned skill = unsigned(event.eType) - unsigned(EAttackType::技能_角色1技能1);
    if (skill < std::size(SKILL_PERCENT))
        run(BossBeSkilledAttack(bossBlood() * SKILL_PERCENT[skill] / 100));
}

Routine BattlePVEManager::BossBeSkilledAttack(int demage) {
    AWAIT(seconds(SKILL_FLIGHT));
    PVEBoss::instance->SkillBaseLogic(demage);
}

void BattlePVEManager::SkillFingerHitBoss(Point hitPoint) {
    PVEBoss& boss = *PVEBoss::instance;
    if (isGameEnd)
        return boss.forbidTaps();
    // Taps pass through the teaching battle's boss events, because the last of them never ends.
    if ((isTeachFristEnterPVE && !isBossCanFingerHit) || NimUIInterface::instance->getGamePauseState())
        return;
    boss.ShowFingerHitEffect(hitPoint);
    PVEMusicManager::instance->PlayEffect(PVEMusicManager::instance->pveFingerHit);
    // A tap is worth 0.2 to 0.3 of the team's fight value, whatever the boss's blood: 400 to 600
    // for a team of 2000.
    boss.OnFingerHurt(int(fightTotalValue * Random::current().range(0.2f, 0.3f)));
}

void BattlePVEManager::PlayQTE(float speed) {
    for (const Ref<BattlePlayer>& hero : battlePlayer)
        if (const Ref<ClipState> clip = hero->modelControl->curAniState; clip && hero->node().shown())
            hero->modelControl->SetPlayQteSpeed(clip->name, speed);
}

void BattlePVEManager::StopQtePlayer() {
    for (const Ref<BattlePlayer>& hero : battlePlayer)
        if (hero->isPresent())
            hero->modelControl->PauseAnimation();
}

// --- The end ---

void BattlePVEManager::PlayersDead() {
    // The boss is told the outcome first, and the time he returns is added to the delay before the
    // result is shown.
    if (--survivalNum <= 0 && !isGameEnd)
        GameOver(false, PVEBoss::instance->GameOver(false));
}

void BattlePVEManager::BossDead() {
    if (!isGameEnd)
        GameOver(true, PVEBoss::instance->GameOver(true));
}

// A second pet or weapon of a kind would be of no use, so the chest leaves out what the player has.
static bool isOfUse(int item) {
    ItemManager& items = ItemManager::current();
    return !items.owns(item) || !(items.isA(item, "pet") || items.isA(item, "weapon"));
}
// Builds the list of "item_amount" entries for a win, dropping those that isOfUse refuses. For
// count 3 it starts from "1_30,2_2000,1000_2,1002_2" and appends a puzzle piece with amount 1, if
// HeroPuzzle still has one to give. Counts beyond the table use its last row.
static std::string rewardOfWin(int count) {
    std::string reward;
    for (const std::string_view entry : Parts(PVERewards[min(count, int(std::size(PVERewards)) - 1)], ','))
        if (isOfUse(intOf(entry.substr(0, entry.find('_')))))
            reward += textOf("{}{}", reward.empty() ? "" : ",", entry);
    const int piece = count == PIECE_WIN ? HeroPuzzle::nextPiece() : 0;
    return piece ? textOf("{},{}_1", reward, piece) : reward;
}

// A fight value of 5000 against a boss of 100,000 gives 50,000, plus a random extra of up to 100.
static int scoreOfWin() {
    const float score = BattleSetup::fighting() * float(PVEBoss::instance->maxHp) * 0.0001f;
    return int(score + float(Random::current().range(0, 100)));
}

void BattlePVEManager::GameOver(bool won, float time) {
    if (isGameEnd)
        return;
    // Set before the event goes out, so that a listener which causes another death can't settle
    // the battle twice.
    isGameEnd = true;
    isPlayerWin = won;
    GameEventDispatcher::dispatcherEvent(PVEUIEvent(PVEUIEvent::OVER));

    // The reward and the score are booked in the frame that counts the win, so that neither a kill nor midnight comes between them.
    int count = max(PVEFigterManager::FigherCount(), 0);
    // A win in the teaching battle isn't counted and is paid from row 0. This test needs the old
    // value of isTeachFristEnterPVE, so the battle is marked as taught only further down.
    if (won && isTeachFristEnterPVE && count < PVEFigterManager::LAST_FIGHT)
        PVEFigterManager::setFigherCount(++count);
    const std::string reward = won ? rewardOfWin(count) : "";
    const int pending = won ? PendingRewards::add("battle", itemStacksOf(reward, "a battle's reward")) : 0;
    GameDataManager::setVal(G_DataType::Score_Game, won ? scoreOfWin() : 0);
    if (won)
        UIPVEGiftPush::sendLog(true);
    BattleSetup::setTaught(isTeachFristEnterPVE = true);
    run(Account(finishDelayTime + time, reward, pending));
}

// Shows the result after the delay. The reward is passed by value because the routine still needs
// it after GameOver has returned. GameOver has already booked it as pending; here it is collected.
Routine BattlePVEManager::Account(float time, std::string reward, int pending) {
    AWAIT(seconds(time));
    markPage(PageMark::BattleResult);
    if (isPlayerWin) {
        PendingRewards::collect(pending);
        UIPVEFightAccount::Show(true, reward);
    } else
        UIPVEGiftPush::Show(false, reward);
}

void BattlePVEManager::BuyCallHelpToRelive() {
    fightTotalValue = GetTotalFight();
    // The queue must be empty before the heroes are revived: revive queues a turn for each, and
    // the one who finds no events yet is the one who makes the comeback entrance.
    fightEventList.clear();
    survivalNum = backRoleCount();
    for (int slot = 0; slot < BattleSetup::HEROES; ++slot)
        if (PVEIds[slot].hasHero()) {
            fillBar(BattleSetup::FULL_BLOOD, slot + 1);
            battlePlayer.at(slot)->revive();
        }
    PVEBoss::instance->fightOn();
    SetPlayerInitDate();
    // Cleared last, so that frameStep starts no event before blood, attack and queue are ready.
    isGameEnd = false;
}

void BattlePVEManager::describe(Description<BattlePVEManager>& d) {
    FIELDS(d, battlePlayer, arrivedPoint, playerMoveSpeed, finishDelayTime, teachPlayerFight, QTEArrivedDemage, QTENotArrivedDemage);
}
