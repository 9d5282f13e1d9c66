/*
 * Runs the display of a boss battle: blood bars, damage numbers, skill buttons and hit effects.
 * ShowPage resets it and fills `team` from BattleSetup, and the other methods read their slots
 * from there. Blood events then drive the bars, while an accepted tap goes through fire(), which
 * queues an event, sends the attack and starts the cool-down. Slots count from 0, but the sides in
 * blood events count the heroes from 1. Until the player has been taught, ordinary taps are
 * ignored, and the second hero's first button serves the lesson.
 */
#include "game/battle_screens/UIPVEGameRun.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/battle/rules/ArenaDataManager.h"
#include "game/battle_screens/ArenaSkillVO.h"
#include "game/battle_screens/DamageNumbers.h"
#include "game/battle_screens/UIPVEPause.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/PetManager.h"
#include "game/prompts/NoteUnlockSkillUI.h"
#include "game/run_screens/qte/QTEResultEvent.h"
#include "game/shop/NoticeBuyPetUI.h"
#include "game/ui/UIManager.h"
#include "game/weapons/rules/SkillConfig.h"
#include "game/weapons/rules/WeaponConfig.h"

static constexpr float CRIT_SHOWN = 1, EFFECT_TIME = 10, NEVER_READY = 1000;  // seconds
static constexpr int UPGRADE_WEAPON = 2;

static WeaponId weaponOf(int hero, int skill) { return RoleConfig::getRoleWeaponIdByIndex(HeroId(hero), skill); }
static int ownPetOf(int hero) { return RoleConfig::getRoleShownConfig(HeroId(hero)).petId; }
static bool isDead(int slot) { return NimUIInterface::gameInterface->isPVEPlayerDeadByIndex(slot); }

bool UIPVEGameRun::isBattleLoaded() { return bool(ArenaDataManager::instance); }

void UIPVEGameRun::setUp() {
    GameEventDispatcher::addListener(this, &UIPVEGameRun::OnArenaBloodListener);
    GameEventDispatcher::addListener(this, &UIPVEGameRun::OnEvent_Upgrade);
    GameEventDispatcher::addListener(this, &UIPVEGameRun::OnPetChangeEvent);
    GameEventDispatcher::addListener(this, &UIPVEGameRun::OnGetPVEResult);
    GameEventDispatcher::addListener(this, &UIPVEGameRun::OnShowQTE);
    GameEventDispatcher::addListener(this, &UIPVEGameRun::OnGetQTEResult);
}

// Reads the teaching state again whenever the screen is enabled, because the pause button and the
// skill buttons depend on it.
void UIPVEGameRun::enabled() {
    isTeachFristEnterPVEUI = BattleSetup::isTaught();
    btnPause->setActive(isTeachFristEnterPVEUI);
    if (isOpening)  // hiding has ended its routine, and without it the fight would never start
        run(TeachFinishGameStart());
}

void UIPVEGameRun::Show() {
    NimUIInterface::instance->resumeRun();
    // Cleared before open(), or enabled() could take up the opening of the previous battle again.
    if (instance)
        instance->isOpening = false;
    open(0)->ShowPage();
}

// Puts the page back to its state before a battle. Routines end first, so that nothing left from
// the last battle acts on the fresh page, and TeachLogic() comes last, when the team and the
// buttons are ready.
void UIPVEGameRun::ShowPage() {
    endRoutines();
    isOnTeachSkill = false;
    save_RoleArrayIndex = 0;
    for (const Ref<Node>& part : {Role1BtPanel, Role2BtPanel, TeachSkillMask, TeachSkillHitFinger, targetAdvice, Blood_Boss.totalPanel,
                                  Blood_Role1.totalPanel, Blood_Role2.totalPanel})
        part->setActive(false);
    TeachSkillFinger->node().setActive(false);
    BloodView->node().setActive(false);
    // The assignment in the condition also overwrites a slot that is now empty, so no hero of an
    // earlier battle stays in `team`. Buttons are set up for filled slots.
    for (int slot = 0; slot < BattleSetup::HEROES; ++slot)
        if ((team[slot] = BattleSetup::member(slot)).hasHero()) {
            SetBtnRoleMethod(slot);
            SetBtnPetMethod(slot);
        }
    // Targets and numbers of the last battle would otherwise still be on the page.
    for (Node& target : QTEContainer->children())
        target.destroy();
    numbers->clear();
    WarningHide();
    CritHide();
    TeachLogic();
}

void UIPVEGameRun::BloodAndBtShow() {
    for (const Ref<Node>& part : {Blood_Boss.totalPanel, Blood_Role1.totalPanel, Role1BtPanel})
        part->setActive(true);
    // The second hero's bar and buttons follow his slot, so a lone hero gets neither.
    for (const Ref<Node>& part : {Blood_Role2.totalPanel, Role2BtPanel})
        part->setActive(team[1].hasHero());
}

void UIPVEGameRun::WarningHide() { Warning->setActive(false); }

void UIPVEGameRun::OnPause() {
    if (!btnPause->active())  // the dialogue and the teaching battle can't be paused
        return;
    hide();
    UIPVEPause::Show();
}

void UIPVEGameRun::OnGetPVEResult(PVEUIEvent& evt) {
    if (evt.message != PVEUIEvent::OVER)
        return;
    BloodView->node().setActive(false);  // else the red overlay of the last blow would still show after a revival
    hide();
}

// --- Blood ---

void UIPVEGameRun::frameStep(float dt) {
    for (PVEUIBlood* bar : {&Blood_Boss, &Blood_Role1, &Blood_Role2})
        bar->BloodReduce(dt);
}

// Starts a bar at its full amount. Side 1 is slot 0 and side 2 is slot 1; a side outside that
// range or without a hero is ignored, which also keeps the index into `team` valid.
void UIPVEGameRun::fillBar(int side, int blood) {
    if (side == ArenaBloodEvent::ENEMY)
        return Blood_Boss.fill(blood);
    if (side < 1 || side > BattleSetup::HEROES || !team[side - 1].hasHero())
        return;
    PVEUIBlood& bar = side == 1 ? Blood_Role1 : Blood_Role2;
    const std::string& portrait = RoleConfig::getRoleShownConfig(HeroId(team[side - 1].id)).largeLogoName;
    bar.icon->setPicture(portrait, DataController::GetAtlasByName(portrait));
    bar.fill(blood);
}

// Sorts a blood event by its kind: a starting amount fills a bar and ends here, a loss of the
// enemy feeds the boss's bar and the rising numbers, and a loss of one's own side lowers that
// hero's bar under the red overlay. A critical hit shows its sign for either camp.
void UIPVEGameRun::OnArenaBloodListener(ArenaBloodEvent& evt) {
    if (evt.eCamp == EArenaData::ARENA_类型_初始血量)
        return fillBar(evt.chooseSide, evt.nBlood);
    if (evt.eCamp == EArenaData::ARENA_阵营_敌方) {
        numbers->GetDamage(evt.nBlood);
        Blood_Boss.SetDate(evt.nBlood);
    } else if (evt.eCamp == EArenaData::ARENA_阵营_我方 && (evt.chooseSide == 1 || evt.chooseSide == 2)) {
        // The lesson hangs on the exact amount: in the untaught battle a blow of TEACHING_DAMAGE
        // to the first hero starts it, so changing that damage in one place alone would leave the
        // lesson out.
        if (evt.chooseSide == 1 && evt.nBlood == BattleSetup::TEACHING_DAMAGE && !isTeachFristEnterPVEUI)
            run(TeachUseSkill(true));
        BloodView->node().setActive(true);
        BloodView->restart();
        (evt.chooseSide == 1 ? Blood_Role1 : Blood_Role2).SetDate(evt.nBlood);
    }
    if (evt.bIsByCrit)
        OnClickCrit();
}

void UIPVEGameRun::OnClickCrit() {
    Crit->node().setActive(true);
    Crit->restart();
    // Drops the hiding still due from an earlier hit. With a second hit 0.8 seconds after the
    // first, the sign would otherwise vanish after 0.2 seconds more instead of a full second.
    cancel(&UIPVEGameRun::CritHide);
    after(CRIT_SHOWN, &UIPVEGameRun::CritHide);
}

void UIPVEGameRun::CritHide() { Crit->node().setActive(false); }

// --- Skills ---

ArenaSkillVO& UIPVEGameRun::heroButton(int slot, int skill) const {
    return slot == 0 ? *(skill == 0 ? Role1Skill1 : Role1Skill2) : *(skill == 0 ? Role2Skill1 : Role2Skill2);
}

// Loads both weapon skills of a hero into his buttons. Each starts ready, and whether the weapon
// is owned decides between firing and the unlock prompt.
void UIPVEGameRun::SetBtnRoleMethod(int slot) {
    for (const int skill : {0, 1}) {
        const WeaponId id = weaponOf(team[slot].id, skill);
        const Row<WeaponProperty> weapon = WeaponConfig::getWeaponVO(id);
        const Row<WeaponLevelProperty> level = WeaponConfig::getWeaponLevelInfo(id);
        // Without a level row there is no cool-down to show, so the button keeps what it had.
        if (!level)
            continue;
        heroButton(slot, skill)
            .SetData(SkillConfig::getInstance().getSkill(weapon->skillId)->spriteName, level->cdTimes, false, weapon->skillId, weapon->Have(),
                     level->playTimes, level->timeBetween);
    }
}

// Without a pet the button shows, and offers, the hero's own, if the tables give him one.
void UIPVEGameRun::SetBtnPetMethod(int slot) {
    ArenaSkillVO& button = slot == 0 ? *Pet1Skill : *Pet2Skill;
    // The pet that came along goes first, then the hero's own from the tables. A pet without a
    // skill record hides the button.
    const PetId pet(team[slot].hasPet() ? team[slot].petId : ownPetOf(team[slot].id));
    const Row<PetSkill> record = PetManager::getPetSkill(pet);
    button.node().setActive(bool(record));
    if (!record)
        return;
    const int skill = record->itemId;
    const std::string& icon = ItemManager::instance->GetItem(skill).spriteName;
    // This button is an offer: it is marked as not owned, so usePetSkill opens the shop prompt
    // before the skill id of -1 could matter.
    if (!team[slot].hasPet())
        return button.SetData(icon, NEVER_READY, false, -1, false, 1, 0);
    const float coolDown = PetManager::getSkillLevelConfig(pet, PetManager::getPet(pet)->m_Level(), true)->cdTime;
    button.SetData(icon, coolDown, false, skill, PetManager::IsPetUnlock(pet), 1, 0);
}

// The conditions that hero and pet buttons share: the teaching is over, no warning is on screen
// and the button isn't cooling down. Death is checked apart, since some offers stay open to the
// dead.
bool UIPVEGameRun::answers(const ArenaSkillVO& button) const { return isTeachFristEnterPVEUI && !Warning->active() && !button.bIsCDing; }

void UIPVEGameRun::useHeroSkill(int slot, int skill) {
    ArenaSkillVO& button = heroButton(slot, skill);
    // The first hero's first button still answers when he is dead, but just to sell its weapon;
    // the later isDead() check keeps an owned skill from firing.
    const bool offersToTheDead = slot == 0 && skill == 0;
    if (!answers(button) || (isDead(slot) && !offersToTheDead))
        return;
    // A missing weapon leads to its prompt, with the slot noted first. An owned one fires, and its
    // attack type is counted from the first hero's first skill: slot 1 with skill 0 adds 2, slot 1
    // with skill 1 adds 3. The four hero skills must therefore stay consecutive and in this order
    // in EAttackType.
    if (!button.isHasWeapon) {
        save_RoleArrayIndex = slot;
        NoteUnlockSkillUI::Show(weaponOf(team[slot].id, skill), {}, true);
    } else if (!isDead(slot))
        fire(button, skill == 0 ? "UIUseRoleSkill1" : "UIUseRoleSkill2", team[slot].id,
             EAttackType(int(EAttackType::技能_角色1技能1) + 2 * slot + skill), skill);
}

// Serves two phases. After the teaching it is an ordinary skill button; during it, the tap counts
// only while the lesson waits for it.
void UIPVEGameRun::OnClickUseRole2Skill1() {
    if (isTeachFristEnterPVEUI)
        return useHeroSkill(1, 0);
    // Taking the flag back at once makes the lesson's tap work a single time.
    if (!std::exchange(isOnTeachSkill, false))
        return;
    // The lesson sends the skill directly: unlike fire(), it asks for no place in the order and
    // queues no event.
    OnClickUseSkill(team[1].id, EAttackType::技能_角色2技能1, 0);
    SetBtnIntoCDState(*Role2Skill1);
    TeachSkillFingerToDead();
}

void UIPVEGameRun::usePetSkill(int slot) {
    ArenaSkillVO& button = slot == 0 ? *Pet1Skill : *Pet2Skill;
    if (!answers(button))
        return;
    // The offer names the hero's own pet, as the slot may have none, and it opens even if the hero
    // is dead. Firing uses the pet in the slot and needs a living hero.
    if (!button.isHasWeapon)
        NoticeBuyPetUI::Show(PetId(ownPetOf(team[slot].id)), false, false);
    else if (!isDead(slot))
        fire(button, "UIUsePetSkill", team[slot].petId, slot == 0 ? EAttackType::技能_宠物1技能 : EAttackType::技能_宠物2技能, 0);
}

// Enters a skill into the battle's order and plays it. The place is asked for first, because
// everything after it depends on being let in.
void UIPVEGameRun::fire(ArenaSkillVO& button, const char* event, int id, EAttackType type, int skillIndex) {
    const int index = NimUIInterface::gameInterface->BackInsertIndex();
    // A negative index means that no skill may enter now. The player gets a tip, and since nothing
    // was sent and no cool-down began, the button can be tapped again.
    if (index < 0)
        return UIManager::instance->showAlertTipOf(Name, "怪物正在攻击你，注意抵挡");
    NimUIInterface::gameInterface->InsertEventList(event, index);
    OnClickUseSkill(id, type, skillIndex);
    SetBtnIntoCDState(button);
}

void UIPVEGameRun::SetBtnIntoCDState(ArenaSkillVO& bt) {
    // Reuses `fTimeBetween`, which held the pause between plays, as the time left. It starts at
    // the full cool-down, so the cover begins at 1 and shrinks as the button's frameStep counts
    // down.
    bt.fTimeBetween = bt.fCDTime;
    bt.bIsCDing = true;
}

// Announces the effect and then the attack. It leaves the cool-down alone, so whoever calls it has
// to start that as well.
void UIPVEGameRun::OnClickUseSkill(int id, EAttackType type, int skillIndex) {
    ArenaDataManager::instance->SendSkillEffectMsg({id, skillIndex, EFFECT_TIME});
    ArenaDataManager::instance->SendArenaAttackMsg(type);
}

// --- What is bought during the battle ---

void UIPVEGameRun::OnEvent_Upgrade(WeaponUpgradeEvent&) {
    // A weapon can also be upgraded with no battle loaded; then there are no buttons to refresh
    // and no fight to tell.
    if (!isBattleLoaded())
        return;
    // The prompt may sell another step than the weapon behind the button, so each button asks what is owned.
    for (int slot = 0; slot < BattleSetup::HEROES; ++slot)
        for (int skill = 0; skill < 2 && team[slot].hasHero(); ++skill)
            heroButton(slot, skill).setOwned(WeaponConfig::IsRoleHasWeapon(weaponOf(team[slot].id, skill)));

    // Hands the hero's current weapon to the running game. The values are stored before OnUpgrade
    // is called, so that they are up to date when it runs. A weapon without a level row counts as
    // 0 for attack and range, and a tier below 1 is stored with the id -1.
    const HeroId hero(team[weaponSlot()].id);
    const WeaponId weapon = RoleConfig::getRoleWeaponId(hero);
    const Row<WeaponLevelProperty> level = WeaponConfig::getWeaponLevelInfo(weapon);
    const int tier = RoleConfig::getRoleWeaponIndex(hero);
    logDetail("{}", ItemManager::instance->GetItem(weapon.value).name);
    GameDataManager::setVal(G_DataType::Weapon_Attack, level ? level->attackAdd : 0);
    GameDataManager::setVal(G_DataType::Weapon_Attack_Range, level ? level->powerAdd : 0);
    GameDataManager::setVal(G_DataType::Weapon_Index, tier);
    GameDataManager::setVal(G_DataType::Weapon_Id, tier < 1 ? -1 : weapon.value);
    NimUIInterface::gameInterface->OnUpgrade(UPGRADE_WEAPON);
}

// Reacts when a pet is equipped during the battle, and only if it is the own pet of a hero in the
// team; other pets change nothing here.
void UIPVEGameRun::OnPetChangeEvent(PetEquipeStatusChangeEvent& evt) {
    if (!inPlay())
        return;
    for (int slot = 0; slot < BattleSetup::HEROES; ++slot)
        if (team[slot].hasHero() && evt.curEquipId == ownPetOf(team[slot].id)) {
            // The slot takes the pet before the button is set up again, so SetBtnPetMethod now
            // finds one and replaces the offer with the real skill and its cool-down. The first
            // matching slot ends the search.
            team[slot].petId = evt.curEquipId;
            return SetBtnPetMethod(slot);
        }
}

void UIPVEGameRun::describe(Description<UIPVEGameRun>& d) {
    FIELDS(d, Blood_Boss, Blood_Role1, Blood_Role2, QTEPrefab, LeftClickPos, RightClickPos);
    CHILDREN(d, Role1Skill1, Role1Skill2, Role2Skill1, Role2Skill2, Pet1Skill, Pet2Skill, Role1BtPanel, Role2BtPanel, Warning, btnPause, QTEContainer,
             numbers, Crit, BloodView, TeachSkillFinger, teachGroup, manGroup, womanGroup, TeachSkillMask, TeachSkillHitFinger, targetAdvice,
             manLabel, womanLabel);
    MESSAGES(d, OnClickUseRole1Skill1, OnClickUseRole1Skill2, OnClickUseRole2Skill1, OnClickUseRole2Skill2, OnClickUsePet1Skill, OnClickUsePet2Skill,
             OnPause);
}
