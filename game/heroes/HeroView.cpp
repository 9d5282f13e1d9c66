#include "game/heroes/HeroView.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Models.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Skeleton2D.h"
#include "engine/widgets/Sprite.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/heroes/rules/UIRoleController.h"
#include "game/pets/rules/PetSpineAnimationManager.h"
#include <algorithm>

static constexpr int IDLE_ROUNDS = 6;  // between two leaps

static void letRun(ClipPlayer& figure) {
    if (Models::present())
        for (int tier = 0; tier <= 3; ++tier)
            figure.add(textOf("stand{}", tier), "heroes/greetings", textOf("run{}", tier));
}
const RoleModelInfo& HeroView::modelOf(HeroId hero) {
    const auto known = std::ranges::find(roleModels, hero, &RoleModelInfo::hero);
    if (known != roleModels.end()) {
        if (!known->isDefault || !RoleModelManager::instance->HasRoleModel(hero))
            return *known;
        known->obj->destroy();
        roleModels.erase(known);
    }
    const RoleModelItem item = RoleModelManager::instance->loadRoleModel(hero, *models);
    if (runs && item.controller)
        letRun(*item.prefab->componentBelow<ClipPlayer>());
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
    if (PetSpineAnimationManager::current().LoadRoleSpineAnimAsset(*substitute, indexOf(shown.hero))) {
        shown.obj->setActive(false);
        playSubstitute(true);
    } else {
        logWarning("this hero has no skeleton animation: {}", shown.hero.value);
        HeroIconWhenNoModel->setPicture(textOf("hero_head_{}", shown.hero.value));
        HeroIconWhenNoModel->node().setActive(true);
    }
}

void HeroView::playSubstitute(bool leap) {
    const char* const clip = leap ? PetSpineAnimationManager::SUMMON : PetSpineAnimationManager::IDLE;
    substitute->play(clip, true);
    untilNextClip = substitute->duration(clip) * (leap ? 1 : IDLE_ROUNDS);
}

void HeroView::animationStep(float dt) {
    if (substitute->node().active() && (untilNextClip -= dt) <= 0)
        playSubstitute(substitute->playing() != PetSpineAnimationManager::SUMMON);
}

void HeroView::describe(Description<HeroView>& d) {
    FIELDS(d, runs);
    CHILDREN(d, models, substitute, HeroIconWhenNoModel);
}
