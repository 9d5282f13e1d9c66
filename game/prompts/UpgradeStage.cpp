#include "game/prompts/UpgradeStage.h"
#include "engine/base/Text.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Model.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/heroes/rules/RoleLevelProperty.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/heroes/rules/UIRoleController.h"
#include "game/pets/rules/PetManager.h"
#include "game/weapons/rules/SkillConfig.h"

static constexpr int PET_STAGES = 3;
static constexpr float SMALL_JOLT = 1.06f, GREAT_JOLT = 1.18f;  // of its size
static constexpr float SETTLES = 0.35f, BLENDS = 0.2f;          // seconds

bool UpgradeStage::use(Node& container, int id) {
    if (shown == &container && shownId == id)
        return false;
    if (made)
        made->destroy();
    if (shown)
        shown->setActive(false);
    shown = &container;
    shownId = id;
    container.setActive(true);
    rlEffect->setActive(shown != rlBoss && shown != rlSkill);
    return true;
}

void UpgradeStage::ShowRole(HeroId hero) {
    if (use(*rlRole, hero.value)) {
        const RoleModelItem figure = RoleModelManager::instance->loadRoleModel(hero, *rlRole);
        made = figure.prefab;
        controller = figure.controller;
    } else if (controller)
        controller->bindRoleId(hero);
}
void UpgradeStage::ShowWeapon(WeaponId weapon) {
    if (use(*rlWeapon, weapon.value))
        made = RoleModelManager::instance->LoadWeaponPrefab(weapon, *rlWeapon);
}
void UpgradeStage::ShowPet(PetId id) {
    const Row<Pet> row = PetManager::getPet(id);
    pet->component<Model>()->model = row ? "pets/" + row->m_ModelPrefabName : "";
    use(*rlPet, id.value);
    const int reached = row ? clamp(row->EvolveLevel(), 1, PET_STAGES) : 1;
    for (int stage = 1; stage <= PET_STAGES; ++stage)
        pet->child(textOf("level{}", stage))->setActive(stage == reached);
}
void UpgradeStage::ShowSkill(int skillId) {
    const Row<SkillProperty> row = SkillConfig::current().getSkill(skillId);
    skill->component<Model>()->model = row ? row->prefabName : "";
    skillIcon->setPicture(row ? row->spriteName : "");
    use(*rlSkill, skillId);
}
void UpgradeStage::ShowSchoolBus() { use(*rlSchoolBus, 0); }
void UpgradeStage::ShowNianShow() {
    use(*rlBoss, 0);
    NewYearActivityManager& boss = NewYearActivityManager::current();
    bloodSprite->setValue(float(boss.CurQuenthBlood()) / float(boss.CurQuenthBloodMax()));
    remainBlood->setText(textOf("{}/{}", boss.CurQuenthBlood(), boss.CurQuenthBloodMax()));
}

void UpgradeStage::celebrate(bool greatly) {
    (greatly ? stars : sparks)->restart();
    figures->setLocalScale(greatly ? GREAT_JOLT : SMALL_JOLT);
    ScaleTween::begin(*figures, {1, 1, 1}, SETTLES, Ease::OutBack);
    if (controller && ItemManager::instance->level(shownId) == RoleLevelProperty::BEFORE_WAKING + 1)
        controller->PlayWakeUp();
    else if (controller)
        controller->PlayWeaponAnima();
    else if (ClipPlayer& clips = *pet->component<ClipPlayer>(); shown == rlPet && clips.has("cheer")) {
        clips.fadeTo(greatly ? "level_up" : "cheer", BLENDS);
        clips.queue(clips.defaultClip, BLENDS);
    }
}

void UpgradeStage::describe(Description<UpgradeStage>& d) {
    CHILDREN(d, rlEffect, figures, rlRole, rlWeapon, rlPet, rlSkill, rlSchoolBus, rlBoss, pet, skill, sparks, stars, bloodSprite, remainBlood,
             skillIcon);
}
