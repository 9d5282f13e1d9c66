/*
 * Runs one skill button of the display, for the weapon given to init(). A tap goes one of several
 * ways: it ends the lesson begun by lend(), is refused while the display is blocked, uses a lent
 * or an owned skill, or offers to unlock it. The loan decides between these and also whether the
 * button looks locked, so RefreshSkill() has to follow each change that affects the lock.
 * Successful uses start the cooldown.
 */
#include "game/run_screens/display/GameRunSkillButtonInfo.h"
#include "engine/scene/Description.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/facade/NimUIInterface.h"
#include "game/prompts/NoteUnlockSkillUI.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/display/RunButton.h"
#include "game/run_screens/display/RunGuide.h"
#include "game/run_screens/display/RunTips.h"
#include "game/weapons/rules/SkillConfig.h"
#include "game/weapons/rules/WeaponConfig.h"

// Refers to the pointer itself and doesn't copy it, so it sees an interface that is set later.
static constexpr const auto& game = NimUIInterface::gameInterface;

static Row<SkillProperty> skillOf(WeaponId weapon) {
    const Row<WeaponProperty> row = WeaponConfig::getWeaponVO(weapon);
    // Null unless the weapon has both its row and a level row. RefreshSkill() hides the button in
    // that case, so the functions behind a tap read both rows without testing them.
    return row && WeaponConfig::getWeaponLevelInfo(weapon) ? SkillConfig::getInstance().getSkill(row->skillId) : nullptr;
}

void GameRunSkillButtonInfo::created() { GameEventDispatcher::addListener(this, &GameRunSkillButtonInfo::OnEvent_Upgrade); }

void GameRunSkillButtonInfo::init(WeaponId carrier) {
    weapon = carrier;
    // A loan belongs to one weapon and ends when the button gets another.
    loan = Loan::None;
    button->endCooldown();
    RefreshSkill();
}
void GameRunSkillButtonInfo::RefreshSkill() {
    const Row<SkillProperty> skill = skillOf(weapon);
    node().setActive(bool(skill));
    if (!skill)
        return;
    button->setIcon(skill->spriteName, GameRunUI::instance->atlasOfHero());
    button->setLocked(loan == Loan::None && !WeaponConfig::IsRoleHasWeapon(weapon));
}
void GameRunSkillButtonInfo::OnEvent_Upgrade(WeaponUpgradeEvent& event) {
    // Upgrading this very weapon makes its skill ready at once. Other upgrades leave the cooldown
    // alone.
    if (event.weaponId == weapon.value)
        button->shortenCooldown(0);
    RefreshSkill();
}

void GameRunSkillButtonInfo::lend(int step) {
    const Row<SkillProperty> skill = skillOf(weapon);
    if (!skill)
        return;
    // Set before the refresh, which then draws the button unlocked although the weapon isn't
    // owned.
    loan = Loan::Taught;
    RefreshSkill();
    NimUIInterface::instance->setGameRunPause(true);
    GameRunUI::instance->showGuide(step, skill->skillName);
}

void GameRunSkillButtonInfo::OnClick() {
    // Stands before the test for a blocked display, so the lesson can be finished, and the pause
    // lifted, in any case.
    if (loan == Loan::Taught) {  // this tap only unlocks it: the pickup's close-up shows the skill
        loan = Loan::Open;
        GameRunUI::instance->guide->HideGuide();
        NimUIInterface::instance->setGameRunPause(false);
    } else if (GameRunUI::instance->isBlocked())
        RunTips::show(RunTips::PROP_REFUSED);
    else if (loan == Loan::Open)
        useLent();
    else if (WeaponConfig::IsRoleHasWeapon(weapon))
        useOwn();
    else
        NoteUnlockSkillUI::Show(weapon, {}, true);
}
bool GameRunSkillButtonInfo::fireOnTrial() const {
    const GameRunUI& display = *GameRunUI::instance;
    return game->UseSkill(skillOf(weapon)->skillId, display.cout, display.testCd, display.testDuration);
}
void GameRunSkillButtonInfo::useLent() {
    // The cooldown is tested first, so a cooling skill isn't fired. Unlike an owned skill, a lent
    // one ignores a refused tap without a tip.
    if (!button->isCoolingDown() && fireOnTrial())
        button->startCooldown(WeaponConfig::getWeaponLevelInfo(weapon)->cdTimes);
}
void GameRunSkillButtonInfo::useOwn() {
    if (button->isCoolingDown())
        return RunTips::show(RunTips::SKILL_COOLING_DOWN);
    const Row<WeaponLevelProperty> level = WeaponConfig::getWeaponLevelInfo(weapon);
    const bool onTrial = GameRunUI::instance->test;
    // On trial the numbers come from the display's test fields, otherwise from the weapon's level.
    // Just one of the two calls is made.
    if (!(onTrial ? fireOnTrial() : game->UseSkill(skillOf(weapon)->skillId, level->playTimes, level->timeBetween, level->duration)))
        return RunTips::show(RunTips::SKILL_REFUSED);
    // Counted only after the skill was accepted, and not on trial, so a refused tap costs nothing.
    if (!onTrial)
        GameDataManager::addCostItem(weapon.value, 1);
    button->startCooldown(level->cdTimes);
}

void GameRunSkillButtonInfo::describe(Description<GameRunSkillButtonInfo>& d) { FIELDS(d, button); }
