#include "game/heroes/rules/UIRoleController.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/core/ItemManager.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/weapons/rules/WeaponEnchantController.h"
#include "game/weapons/rules/WeaponEnchantInfo.h"
#include "game/weapons/rules/WeaponEnchantManager.h"

static constexpr int LAST_LEVEL_WITHOUT_WINGS = 5;
static constexpr float SHOWS_OFF_EVERY = 8, SHOWS_OFF_AFTER_STAND = 2;  // seconds
// Hero and wings have their clips in one order: a stance for each tier, a flourish for each tier, the awakening.
static constexpr int STAND = 0, SELECT = 4, WAKE_UP = 8;
static constexpr float INTO_STANCE = 0.3f;  // seconds

// --- What he carries ---

void UIRoleController::bindRoleId(HeroId hero) {
    roleId = hero;
    wingAnima->node().setActive(ItemManager::instance->level(hero.value) > LAST_LEVEL_WITHOUT_WINGS);
    showWeapon(RoleConfig::getRoleWeaponIndex(hero));
}
void UIRoleController::showWeapon(int weaponIndex) {
    const int best = int(weapons.size());
    tier = weaponIndex < 0 ? best : min(weaponIndex, best);
    for (int i = 0; i < best; ++i)
        weapons[std::size_t(i)]->setActive(i + 1 == tier);
    if (tier > 0) {
        WeaponEnchantController& weapon = *weapons[std::size_t(tier - 1)]->componentBelow<WeaponEnchantController>();
        weapon.glint->setActive(!showEnchantEffect(weapon));
    }
    PlayWeaponAnima();
}
void UIRoleController::showWeaponForGoodEffect() {
    showWeapon(int(weapons.size()));
    weapons.back()->componentBelow<WeaponEnchantController>()->glint->setActive(true);
}
// A stage shines when it is done, unless it lies beyond the one that the player works on.
bool UIRoleController::showEnchantEffect(WeaponEnchantController& weapon) const {
    weapon.SetEnchantShow(-1);
    const Row<WeaponEnchantConfig> config = WeaponEnchantManager::instance->getConfig(RoleConfig::getRoleWeaponId(roleId));
    if (!config)
        return false;
    const WeaponEnchantInfo info(*config);
    bool lit = false;
    for (std::size_t stage = 0; stage < min(info.EnchantIdList.size(), weapon.EffectList.size()); ++stage)
        if (int(stage) <= info.curUnLockIndex && ItemManager::instance->count(info.EnchantIdList[stage]) > 0) {
            weapon.EffectList[stage]->setActive(true);
            lit = true;
        }
    return lit;
}

// --- How he moves ---

template <class Work> void UIRoleController::eachPlayer(Work work) {
    work(*anima);
    if (wingAnima->node().active())
        work(*wingAnima);
}
void UIRoleController::playThenStand(int place) {
    eachPlayer([&](ClipPlayer& player) {
        const Ref<ClipState> first = player.state(place), stance = player.state(STAND + tier);
        if (!first || !stance)
            return;
        player.restart(first->name);
        if (first != stance)
            player.queue(stance->name, INTO_STANCE);
    });
    untilShowOff = SHOWS_OFF_EVERY;
}
void UIRoleController::PlayWeaponAnima() { playThenStand(SELECT + tier); }
void UIRoleController::PlayWakeUp() {
    wingAnima->node().setActive(true);
    playThenStand(WAKE_UP);
}
void UIRoleController::PlayStand() {
    playThenStand(STAND + tier);
    untilShowOff = SHOWS_OFF_AFTER_STAND;
}
void UIRoleController::PlayAnima(const std::string& name) {
    eachPlayer([&](ClipPlayer& player) { player.play(name); });
}
void UIRoleController::StopPlay() {
    eachPlayer([](ClipPlayer& player) { player.stop(); });
}

void UIRoleController::enabled() { PlayWeaponAnima(); }
// Not a timed call: he is seen over a paused run, too.
void UIRoleController::interfaceStep(float dt) {
    if ((untilShowOff -= dt) <= 0)
        PlayWeaponAnima();
}

void UIRoleController::describe(Description<UIRoleController>& d) {
    FIELDS(d, anima, wingAnima, weapons);
    MESSAGES(d, PlayStand, PlayWakeUp);
}
