#include "game/heroes/rules/RoleModelManager.h"
#include "engine/base/Logging.h"
#include "engine/base/Settings.h"
#include "engine/data/Downloads.h"
#include "engine/data/Files.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Model.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/TextureWidget.h"
#include "game/core/PlayerUtils.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/UIRoleController.h"
#include "game/weapons/rules/WeaponConfig.h"
#include <cmath>

static constexpr int TIERS = 3;
static constexpr const char* MECH_CLIP = "MechSkill";

// Where things of a hero lie, as names of models.
static std::string bodyOf(HeroId hero) { return textOf("heroes/hero{}", hero.value); }
static std::string wingOf(HeroId hero) { return textOf("heroes/wing{}", hero.value); }
static std::string weaponOf(HeroId hero, int tier) { return textOf("weapons/weapon{}_{}", modelOf(hero).value, tier); }

bool RoleModelManager::HasRoleModel(HeroId hero) const {
    const int index = indexOf(hero).value;
    if (index < 0 || index >= RoleConfig::RoleCount())
        return false;
    here.resize(std::size_t(RoleConfig::RoleCount()), -1);
    signed char& known = here[std::size_t(index)];
    if (known < 0)
        known = Files::current().exists(textOf("art/models/{}.glb", bodyOf(hero)));
    return known;
}

static void setModel(Node& node, const std::string& model) { node.component<Model>()->model = model; }

static Ref<Node> pictureOf(HeroId hero, Node& parent) {
    const Ref<Node> picture = Templates::current().copy("screens/heroes/parts/absent_hero", parent, false);
    picture->componentBelow<TextureWidget>()->setPicture(textOf("Avatar/brellow_{}", modelOf(hero).value));
    return picture;
}
RoleModelItem RoleModelManager::loadRoleModel(HeroId hero, Node& parent, RoleFigure kind) const {
    RoleModelItem item;
    item.isPrefab = HasRoleModel(hero);
    if (!item.isPrefab)
        item.prefab = pictureOf(hero, parent);
    else {
        item.prefab = Templates::current().copy(kind == RoleFigure::Run ? "world/figures/run_hero" : "world/figures/menu_hero", parent, false);
        Node& figure = kind == RoleFigure::Run ? *item.prefab : *item.prefab->child("hero");
        setModel(figure, bodyOf(hero));
        setModel(*figure.child("wing"), wingOf(hero));
        for (int tier = 1; tier <= TIERS; ++tier)
            setModel(*figure.child(textOf("weapon{}/model", tier)), weaponOf(hero, tier));
        figure.name = textOf("Player{}", modelOf(hero).value);
    }
    item.prefab->setLayer(parent.layer());
    item.controller = item.prefab->component<UIRoleController>();
    if (item.controller)
        item.controller->bindRoleId(hero);
    item.prefab->setActive(true);
    return item;
}
Ref<Node> RoleModelManager::LoadWeaponPrefab(WeaponId weapon, Node& parent) const {
    const Row<WeaponProperty> row = WeaponConfig::getWeaponVO(weapon);
    if (!row || !Files::current().exists(textOf("art/models/{}.glb", row->prefabName)))
        return {};
    const Ref<Node> holder = Templates::current().copy("world/figures/menu_weapon", parent, false);
    setModel(*holder->child("side/weapon"), row->prefabName);
    holder->setLayer(parent.layer());
    holder->setActive(true);
    return holder;
}

void RoleModelManager::PlayMechAnimation(ClipPlayer& figure, float seconds) {
    const float length = figure.length(MECH_CLIP);
    figure.restart(MECH_CLIP);
    for (float left = length > 0 ? std::ceil(seconds / length) : 0; left > 0; --left)
        figure.queue(MECH_CLIP);
}

// Heroes that are fetched

static std::string addressOf(HeroId hero) {
    const std::string& server = Settings::current().text("model_server");
    return server.empty() ? server : textOf("{}Role_{}.archive", server, modelOf(hero).value);
}
static std::string versionKey(HeroId hero) { return textOf("roleModelCacheVersion_{}", hero.value); }
static int versionOf(HeroId hero) { return PlayerUtils::GetInt(versionKey(hero), 1); }

void RoleModelManager::Initialize() {
    if (!ArchiveCache::present())
        return;
    for (int i = 0; i < RoleConfig::RoleCount(); ++i) {
        const HeroId hero = idOf(HeroIndex(i));
        if (const std::string address = addressOf(hero);
            !HasRoleModel(hero) && !address.empty() && ArchiveCache::current().has(address, versionOf(hero)))
            take(hero, fetch(hero));
    }
}
ArchiveLoad RoleModelManager::fetch(HeroId hero) const {
    const std::string address = addressOf(hero);
    return address.empty() ? ArchiveLoad() : ArchiveCache::current().load(address, versionOf(hero));
}
bool RoleModelManager::take(HeroId hero, const ArchiveLoad& load) {
    // The body comes last: as long as it is missing, the hero isn't there.
    std::vector<std::string> models{wingOf(hero)};
    for (int tier = 1; tier <= TIERS; ++tier)
        models.push_back(weaponOf(hero, tier));
    models.push_back(bodyOf(hero));

    const Archive* const archive = load.archive();
    std::string error = archive ? "" : load.error().empty() ? "it is no archive" : load.error();
    for (const std::string& model : models)
        if (error.empty() && !archive->file(model + ".glb").starts_with("glTF"))
            error = textOf("it has no model {}", model);
    for (const std::string& model : models)
        if (error.empty() && !Files::current().write(textOf("files/art/models/{}.glb", model), archive->file(model + ".glb")))
            error = textOf("{} can't be kept", model);
    if (!error.empty()) {
        logError("LoadFromCache ----->{} Error. {}", addressOf(hero), error);
        if (Downloads::online())  // the next attempt asks for another version
            PlayerUtils::Save(versionKey(hero), versionOf(hero) + 1);
        return false;
    }
    here.clear();
    return true;
}
