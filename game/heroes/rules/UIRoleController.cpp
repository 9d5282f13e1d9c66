#include "game/heroes/rules/UIRoleController.h"
#include "engine/base/Logging.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"
#include "game/core/ItemManager.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/UIRoleontrollerConfigData.h"
#include "game/ui/helpers/RenderQ.h"
#include "game/weapons/rules/WeaponEnchantInfo.h"
#include "game/weapons/rules/WeaponEnchantManager.h"

using Record = UIRoleontrollerConfigData;
static constexpr float SHOWS_OFF_EVERY = 8, SHOWS_OFF_AFTER_STAND = 2;  // seconds
// Hero and wings have their clips in one order: a stance for each tier, a flourish for each tier, the awakening.
static constexpr int STAND = 0, SELECT = 4, WAKE_UP = 8;
static constexpr float INTO_STANCE = 0.3f;  // seconds

// --- The parts of the model ---

std::vector<Ref<Node>> UIRoleController::objectsAt(const Node& model, const std::vector<std::string>& paths) {
    std::vector<Ref<Node>> objects;
    for (const std::string& path : paths)
        if (const Ref<Node> object = model.child(path))
            objects.push_back(object);
    return objects;
}

void UIRoleController::applyRenderQueues(const Node& model, const std::vector<ObjectRenderQData>& entries) {
    for (const ObjectRenderQData& entry : entries)
        if (const Ref<Node> object = model.child(entry.path))
            object->add<RenderQ>()->renderQueue = entry.depth;
}

void UIRoleController::Init(const Record& data) {
    Node& model = *node().children().begin();
    const Ref<Node> wing = model.child(data.wingAnimaPath);
    anima = model.component<ClipPlayer>();
    wingAnima = wing ? wing->component<ClipPlayer>() : nullptr;
    weapons.clear();
    for (const Record::Tier& fields : Record::TIER) {
        Weapon& weapon = weapons.emplace_back(model.child(data.*fields.weapon), objectsAt(model, data.*fields.ownEffects));
        for (const TempStringList& stage : data.*fields.enchantStages)
            weapon.enchantList.push_back({objectsAt(model, stage.paths)});
    }
    applyRenderQueues(model, data.renderQPaths);
    for (const ParitcleScaleData& entry : data.particleScalePaths)
        if (const Ref<Node> object = model.child(entry.path); object && object->component<Particles>())
            object->component<Particles>()->scaled = true;
}

// --- What he carries ---

void UIRoleController::setEffectStatu(const std::vector<Ref<Node>>& items, bool statu) {
    for (const Ref<Node>& item : items)
        item->setActive(statu);
}

void UIRoleController::bindRoleId(HeroId hero) {
    roleId = hero;
    showWing(ItemManager::instance->level(hero.value) > RoleLevelProperty::BEFORE_WAKING);
    showWeapon(RoleConfig::getRoleWeaponIndex(hero));
}

void UIRoleController::showWing(bool shown) {
    if (wingAnima)
        wingAnima->node().setActive(shown);
}

void UIRoleController::showWeapon(int weaponIndex) {
    const int best = int(weapons.size());
    tier = weaponIndex < 0 ? best : min(weaponIndex, best);
    const bool lit = showEnchantEffect(tier);
    int index = 0;
    for (const Weapon& weapon : weapons) {
        const bool carried = ++index == tier;
        if (weapon.objWeapon)
            weapon.objWeapon->setActive(carried);
        setEffectStatu(weapon.effect, carried && !lit);
    }
    PlayWeaponAnima();
}

void UIRoleController::showWeaponForGoodEffect() {
    showWeapon(int(weapons.size()));
    setEffectStatu(weapons.back().effect, true);
}

// A stage shines when it is done, unless it lies beyond the one that the player works on.
bool UIRoleController::showEnchantEffect(int weaponIndex) {
    const Row<WeaponEnchantConfig> config = WeaponEnchantManager::instance->getConfig(RoleConfig::getRoleWeaponId(roleId));
    if (!config || weaponIndex < 1 || weaponIndex > int(weapons.size()))
        return false;
    for (const Weapon& weapon : weapons)
        for (const WeaponEnchantEffectList& stage : weapon.enchantList)
            setEnchantEffectState(stage, false);

    const WeaponEnchantInfo info(*config);
    const std::vector<WeaponEnchantEffectList>& stages = weapons[std::size_t(weaponIndex - 1)].enchantList;
    bool lit = false;
    for (std::size_t stage = 0; stage < min(info.EnchantIdList.size(), stages.size()); ++stage)
        if (int(stage) <= info.curUnLockIndex && ItemManager::instance->owns(info.EnchantIdList[stage])) {
            setEnchantEffectState(stages[stage], true);
            lit = true;
        }
    return lit;
}

// --- How he moves ---

template <class Work> void UIRoleController::eachPlayer(Work work) {
    if (anima)
        work(*anima);
    if (wingAnima && wingAnima->node().active())
        work(*wingAnima);
}

void UIRoleController::playThenStand(int place) {
    eachPlayer([&](ClipPlayer& player) {
        const Ref<ClipState> first = player.state(place), stance = player.state(STAND + tier);
        if (!first || !stance)
            return logDetail("no anima for this weapon of role : {}", roleId.value);
        player.restart(first->name);
        if (first != stance)
            player.queue(stance->name, INTO_STANCE);
    });
    untilShowOff = SHOWS_OFF_EVERY;
}

void UIRoleController::PlayWeaponAnima() { playThenStand(SELECT + tier); }

void UIRoleController::PlayWakeUp() {
    showWing(true);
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

// A timed call would stand still with the game's clock, and he is shown over a paused run too.
void UIRoleController::interfaceStep(float dt) {
    if ((untilShowOff -= dt) <= 0)
        PlayWeaponAnima();
}

void WeaponEnchantEffectList::describe(Description<WeaponEnchantEffectList>& d) { FIELDS(d, effectList); }
void UIRoleController::Weapon::describe(Description<Weapon>& d) { FIELDS(d, objWeapon, effect).field("stage", &Weapon::enchantList); }
void UIRoleController::describe(Description<UIRoleController>& d) {
    FIELDS(d, anima, wingAnima).field("weapon", &UIRoleController::weapons);
    MESSAGES(d, Init, PlayStand, PlayWakeUp);
}
