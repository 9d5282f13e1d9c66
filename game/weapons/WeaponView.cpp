#include "game/weapons/WeaponView.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Sprite.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "game/weapons/rules/WeaponEnchantController.h"
#include "game/weapons/rules/WeaponEnchanting.h"
#include <algorithm>

Ref<Node> WeaponView::modelOf(WeaponId weapon) {
    if (const auto known = std::ranges::find(made, weapon, &Entry::weapon); known != made.end())
        return known->model;
    const Ref<Node> model = RoleModelManager::instance->loadWeaponModel(weapon, *models);
    if (model)
        made.push_back({weapon, model});
    return model;
}

void WeaponView::show(WeaponId weapon) {
    if (weapon != shown.weapon)
        hide();
    shown = {weapon, modelOf(weapon)};
    const Row<WeaponProperty> row = WeaponConfig::getWeaponVO(weapon);
    icon->setPicture(row ? row->spriteName : "");
    icon->node().setActive(!shown.model);
    if (shown.model)
        shown.model->setActive(true);
    SetEnchantShow(weapon);
}
void WeaponView::SetEnchantShow(WeaponId weapon) { showEnchantment(WeaponEnchanting::highestFullStage(weapon)); }

void WeaponView::showEnchantment(int stage) {
    const Ref<WeaponEnchantController> light = shown.model ? shown.model->componentBelow<WeaponEnchantController>() : nullptr;
    if (light)
        light->SetEnchantShow(stage);
    int place = 0;
    for (Node& aura : auras->children())
        aura.setActive(place++ == stage);
}

void WeaponView::hide() {
    showEnchantment(-1);
    if (shown.model)
        shown.model->setActive(false);
    icon->node().setActive(false);
    shown = {};
}

void WeaponView::placeModel(Vec3 place) {
    if (shown.model)
        shown.model->setLocalPosition(place);
}

void WeaponView::clear() {
    hide();
    DestroyObjects(*models);
    made.clear();
}

void WeaponView::DestroyObjects(Node& parent) {
    for (Node& child : parent.children())
        child.destroy();
}

void WeaponView::describe(Description<WeaponView>& d) { CHILDREN(d, models, auras, icon); }
