#include "game/heroes/HeroView.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Skeleton2D.h"
#include "engine/widgets/Sprite.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/heroes/rules/UIRoleController.h"
#include <algorithm>

static constexpr const char *LEAP = "zhaohuan", *IDLE = "daiji";
static constexpr int IDLE_ROUNDS = 6;  // between two leaps

const RoleModelInfo& HeroView::modelOf(HeroId hero) {
    const auto known = std::ranges::find(roleModels, hero, &RoleModelInfo::hero);
    if (known != roleModels.end()) {
        if (!known->isDefault || !RoleModelManager::instance->HasRoleModel(hero))
            return *known;
        known->obj->destroy();
        roleModels.erase(known);
    }
    const RoleModelItem item = RoleModelManager::instance->loadRoleModel(hero, *models);
    return roleModels.emplace_back(hero, item.prefab, item.controller, !item.isPrefab);
}

void HeroView::show(HeroId hero) {
    if (shown.obj && shown.hero != hero)
        shown.obj->setActive(false);
    shown = modelOf(hero);
    shown.obj->setActive(true);
    substitute->node().setActive(false);
    HeroIconWhenNoModel->node().setActive(false);
    if (shown.isDefault)
        showSubstitute();
    else
        shown.controller->bindRoleId(hero);
}

void HeroView::lendWeapon() {
    if (shown.controller && !RoleConfig::IsRoleHasWeapon(shown.hero))
        shown.controller->showWeapon(1);
}

void HeroView::clear() {
    for (const RoleModelInfo& model : roleModels)
        model.obj->destroy();
    roleModels.clear();
    shown = {};
}

// The flat figure shows the same picture as the placeholder, so it takes its place.
void HeroView::showSubstitute() {
    if (substitute->setData(textOf("role{}", ::modelOf(shown.hero).value))) {
        shown.obj->setActive(false);
        substitute->node().setActive(true);
        playSubstitute(true);
    } else {
        HeroIconWhenNoModel->setPicture(textOf("hero_head_{}", shown.hero.value));
        HeroIconWhenNoModel->node().setActive(true);
    }
}

void HeroView::playSubstitute(bool leap) {
    substitute->play(leap ? LEAP : IDLE, true);
    untilNextClip = leap ? substitute->duration(LEAP) : IDLE_ROUNDS * substitute->duration(IDLE);
}

void HeroView::animationStep(float dt) {
    if (substitute->node().active() && (untilNextClip -= dt) <= 0)
        playSubstitute(substitute->playing() != LEAP);
}

void HeroView::describe(Description<HeroView>& d) { CHILDREN(d, models, substitute, HeroIconWhenNoModel); }
