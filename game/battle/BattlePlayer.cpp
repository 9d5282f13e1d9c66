/*
 * Plays one hero of the battle: his figure, his turn, his wounds and his pet. BattlePVEManager
 * sets him up, starts his turn from the queue and is told when the turn ends or he dies. The node
 * stays at his place while the figure below it goes to the boss and back. After a turn he rests
 * and queues the next one himself, so the fight goes on without further calls.
 */
#include "game/battle/BattlePlayer.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "engine/scene/Routine.h"
#include "game/battle/BattleObjectPool.h"
#include "game/battle/BattlePVEManager.h"
#include "game/battle/rules/BattleEvents.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/PetModelManager.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/pets/PetControl.h"
#include "game/sounds/PVEMusicManager.h"
#include <utility>

static constexpr float AWAY = 0.4f, REST = 2;     // seconds: hidden on his way to the boss; until he queues his next turn
static constexpr float CUTS[] = {0.08f, 0.65f};   // seconds into his blow, in all its clips and effects
static constexpr double DEADLY_ATTACK = 100'000;  // would take all the boss's blood in one turn
static constexpr Vec3 STRIKE_PLACE{5, 25, 0};

void BattlePlayer::created() {
    isTeachFristEnterPVEUI = BattleSetup::isTaught();
    GameEventDispatcher::addListener(this, &BattlePlayer::OnPlayerAttackEvent);
    GameEventDispatcher::addListener(this, &BattlePlayer::OnPetChangeEvent);
}

void BattlePlayer::frameStep(float dt) {
    if (!isSelfDead)
        modelControl->HurtLogic(dt);
}

// Looked up by roleId, which therefore has to be set before he queues a turn or loses blood.
int BattlePlayer::slot() const { return BattlePVEManager::self->backIndexOfRole(roleId); }

// --- Set-up ---

void BattlePlayer::SetModelControl(Node& roleTrans, std::string_view data, Ref<Node> pet) {
    SetBaseModelControl(roleTrans, data, pet);
    modelControl->SetWeaponId(RoleConfig::getRoleWeaponIndex(HeroId(roleId)));
    modelControl->Initalization(true);
    modelControl->PlayStand();
    node().setLocalScale(fOriginScale);
    // A clip named after the hero replaces the common attack clip: for hero 7 it is the common
    // name followed by 7. The choice must be made before the clips are copied below, since they
    // are copied under this name.
    if (const std::string ownBlow = textOf("{}{}", aniName_Attack, roleId); pveAnimation->has(ownBlow))
        aniName_Attack = ownBlow;
    const Ref<ClipPlayer> clips = modelControl->ani;
    // A figure with even one of these three clips is taken to bring its own set, and nothing is
    // added to it.
    if (!clips || clips->has(aniName_RunStart) || clips->has(aniName_Attack) || clips->has(aniName_RunBack))
        return;
    for (const std::string& name : {aniName_RunStart, aniName_Attack, aniName_RunBack, comeback})
        if (const Ref<ClipState> clip = pveAnimation->state(name))
            clips->add(name, *clip);
}

void BattlePlayer::SetBaseModelControl(Node& roleTrans, std::string_view data, Ref<Node> pet) {
    takeFigure(roleTrans, HeroId(roleId), data);
    if (pet)
        takePet(*pet);
}

void BattlePlayer::SetModelWing() {
    const Row<RoleLevelProperty> level = RoleConfig::getRoleLevelInfo(HeroId(roleId));
    if (level && modelControl->wing)
        modelControl->showWing(level->skillRate >= 1);
}

// Gives him full blood and records where he stands now. PlayerAttackMainLogic puts the figure back
// there, so call this only while he is in his place.
void BattlePlayer::SetNormalDate(int att) {
    attack = att;
    curHp = BattleSetup::FULL_BLOOD;
    StandPosition = node().worldPosition();
}

void BattlePlayer::playRun() {
    modelControl->playRun();
    if (petControl)
        petControl->PlayRun();
}

void BattlePlayer::revive() {
    endRoutines();  // or the rest after his last turn could queue a second one
    modelControl->SetWeaponId(RoleConfig::getRoleWeaponIndex(HeroId(roleId)));
    SetModelWing();
    modelControl->PlayStand();
    isSelfDead = false;
    // Has to be asked before his own turn is queued, or the queue would never be empty. With two
    // heroes only the first one revived gets the comeback clip.
    comesBack = BattlePVEManager::self->events().empty();  // the others have time to stand in their light
    AddEventToFightList();
}

// --- His turn ---

void BattlePlayer::AddEventToFightList() {
    if (!isSelfDead)
        BattlePVEManager::self->AddEventAtIndex(FightEventList::TURN[slot()]);
}

void BattlePlayer::PlayerAttackLogic() { run(PlayerAttackMainLogic()); }
void BattlePlayer::SetThisEventEnd() { BattlePVEManager::self->GetEventFinish(); }

// One turn: run off, vanish, strike at the boss, return, rest. The four effects are shared by both
// heroes, so two turns must not overlap up to SetThisEventEnd; the queue sees to that.
Routine BattlePlayer::PlayerAttackMainLogic() {
    const std::vector<Ref<Node>>& effects = BattleObjectPool::self->playerAttackEffectPool;
    Node &dash = *effects.at(0), &slash = *effects.at(1), &sparks = *effects.at(2), &landing = *effects.at(3);
    Node& figure = modelControl->node();

    // The dash hangs on the node, so it stays visible when the figure is hidden; the slash and
    // sparks hang on the figure and go where it goes.
    NewMethod(dash, node(), {});
    // The exchange clears comesBack as it is read, so the comeback clip opens one turn only.
    AWAIT(seconds(modelControl->GetAniamtionTimeAndPlay(std::exchange(comesBack, false) ? comeback : aniName_RunStart)));
    figure.setActive(false);
    AWAIT(seconds(AWAY));

    figure.setWorldPosition(moveTarget->worldPosition());
    figure.setActive(true);
    PVEMusicManager::instance->PlayEffect(PVEMusicManager::instance->pveFingerHit);
    dash.setActive(false);
    NewMethod(slash, figure, STRIKE_PLACE);
    NewMethod(sparks, figure, STRIKE_PLACE);
    // The cuts run on their own timers beside the clip, so they have to be started right before it
    // to fall on the blows.
    for (const float cut : CUTS)
        after(cut, &BattlePlayer::showCut);
    AWAIT(seconds(modelControl->GetAniamtionTimeAndPlay(aniName_Attack)));

    figure.setActive(false);  // so that his weapon's trail doesn't follow him home
    figure.setWorldPosition(StandPosition);
    slash.setActive(false);
    sparks.setActive(false);
    figure.setActive(true);
    NewMethod(landing, node(), {});
    AWAIT(seconds(modelControl->GetAniamtionTimeAndPlay(aniName_RunBack)));

    landing.setActive(false);
    modelControl->PlayStand();
    // DEADLY_ATTACK is a double, so the division keeps its fraction: an attack of 2500 takes 0.025
    // of the boss's full blood.
    BattlePVEManager::self->BossHurtedByNromalAttack(attack / DEADLY_ATTACK);
    // The event ends before the rest, so that the other hero or the boss can act during these two
    // seconds.
    SetThisEventEnd();
    AWAIT(seconds(REST));
    // In the teaching battle he queues no further turn, because its events are fixed.
    if (isTeachFristEnterPVEUI)
        AddEventToFightList();
}

// The boss loses blood only at the end of the turn, but he feels each cut.
void BattlePlayer::showCut() { GameEventDispatcher::dispatcherEvent(ArenaAttackEvent(EAttackType::攻击_普通)); }

// The parent is set first because the position is relative to it. The particles are restarted
// since the same objects serve turn after turn and would otherwise carry on from their last use.
void BattlePlayer::NewMethod(Node& poolObject, Node& parent, Vec3 pos) {
    poolObject.setParent(parent);
    poolObject.setLocalPosition(pos);
    poolObject.setActive(true);
    poolObject.eachBelow<Particles>([](Particles& particles) { particles.restart(); });
}

// --- Hits ---

void BattlePlayer::QTEResultLogic(bool isSuccess) {
    if (!isSuccess)
        HurtAnimation();
    modelControl->ResumeAnimation();
}

void BattlePlayer::BossSkillAttackLogic(int demage) {
    if (isSelfDead)
        return;
    HurtAnimation();
    OnSelfHurt(demage, false);
}

// The bar is told the full loss, while his own blood stops at 0: with 80 left, a hit of 300 leaves
// 0. Hits before the start of the fight are only logged.
void BattlePlayer::OnSelfHurt(int lostBlood, bool) {
    BattlePVEManager& battle = *BattlePVEManager::self;
    if (!battle.isGameStart)
        return logError("有可能偶现Boss直接死亡的情况");
    GameEventDispatcher::dispatcherEvent(ArenaBloodEvent(EArenaData::ARENA_阵营_我方, lostBlood, false, slot() + 1));
    curHp = max(curHp - lostBlood, 0);
    if (curHp > 0)
        return;
    // Marked dead first, so that he can't queue another turn; a waiting one is then removed.
    // PlayersDead comes last because it may end the battle.
    isSelfDead = true;
    modelControl->ResetPlayerHurt();  // he may be hidden in mid-blink
    PlayDeadAni();
    battle.RemoveEvent(FightEventList::TURN[slot()]);
    battle.PlayersDead();
}

void BattlePlayer::HurtAnimation() { modelControl->SetPlayerHurt(); }
void BattlePlayer::PlayDeadAni() { modelControl->PlayAnimation(modelControl->of(modelControl->deadName)); }

// --- His pet ---

void BattlePlayer::OnPlayerAttackEvent(ArenaAttackEvent& event) {
    // Both heroes receive this event, so each one answers only to the skill of his own slot's pet.
    const bool isFirst = roleId == BattlePVEManager::self->GetFristRoleID();
    if (petControl && event.eType == (isFirst ? EAttackType::技能_宠物1技能 : EAttackType::技能_宠物2技能))
        petControl->PlayBattleAttack();
}

// Both heroes hear of the change too; only the one whose configured pet it is takes it, first into
// the team's strength, then as a figure.
void BattlePlayer::OnPetChangeEvent(PetEquipeStatusChangeEvent& event) {
    if (!isPresent() || event.curEquipId != RoleConfig::getRoleShownConfig(HeroId(roleId)).petId)
        return;
    BattlePVEManager::self->UpdateAllIds(roleId, event.curEquipId);
    CreatePet(indexOf(PetId(event.curEquipId)), false);
}

// Gives a pet to a hero who has none yet; its skill effect is loaded into the pool before the
// figure appears.
void BattlePlayer::CreatePet(PetIndex petId, bool nextLevel) {
    if (petControl)
        return;
    BattleObjectPool::self->AddSkillPrefab(petId);
    if (const Ref<Node> pet = PetModelManager::getPetGameShownModel(idOf(petId), nextLevel, *petRoot).gamePrefab) {
        pet->setLocalScale(1);
        takePet(*pet);
    }
}

void BattlePlayer::describe(Description<BattlePlayer>& d) { FIELDS(d, pveAnimation, aniName_RunStart, aniName_Attack, aniName_RunBack, comeback); }
