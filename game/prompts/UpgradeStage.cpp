#include "game/prompts/UpgradeStage.h"
#include "engine/base/Text.h"
#include "engine/draw/Model.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/heroes/HeroView.h"
#include "game/pets/PetView.h"
#include "game/weapons/WeaponView.h"
#include "game/weapons/rules/SkillConfig.h"

static constexpr float SMALL_JOLT = 1.06f, GREAT_JOLT = 1.18f;  // of its size
static constexpr float SETTLES = 0.35f;                         // seconds

void UpgradeStage::use(Node& container) {
    if (shown && shown != &container)
        shown->setActive(false);
    shown = &container;
    container.setActive(true);
    rlEffect->setActive(shown != rlBoss && shown != rlSkill);
}

void UpgradeStage::ShowRole(HeroId hero) {
    use(rlRole->node());
    rlRole->show(hero);
}
void UpgradeStage::ShowWeapon(WeaponId weapon) {
    use(rlWeapon->node());
    rlWeapon->show(weapon);
}
void UpgradeStage::ShowPet(PetId pet) {
    use(rlPet->node());
    rlPet->show(pet);
}
void UpgradeStage::ShowSkill(int skillId) {
    const Row<SkillProperty> row = SkillConfig::current().getSkill(skillId);
    skill->component<Model>()->model = row ? row->prefabName : "";
    skillIcon->setPicture(row ? row->spriteName : "");
    use(*rlSkill);
}
void UpgradeStage::ShowSchoolBus() { use(*rlSchoolBus); }
void UpgradeStage::ShowNianShow(HeroId challenger) {
    use(*rlBoss);
    speaker->setPicture(textOf("hero_head_{}", challenger.value));
    NewYearActivityManager& boss = NewYearActivityManager::current();
    bloodSprite->setValue(float(boss.CurQuenthBlood()) / float(boss.CurQuenthBloodMax()));
    remainBlood->setText(textOf("{}/{}", boss.CurQuenthBlood(), boss.CurQuenthBloodMax()));
}

void UpgradeStage::celebrate(bool greatly) {
    (greatly ? stars : sparks)->restart();
    figures->setLocalScale(greatly ? GREAT_JOLT : SMALL_JOLT);
    ScaleTween::begin(*figures, {1, 1, 1}, SETTLES, Ease::OutBack);
}

void UpgradeStage::describe(Description<UpgradeStage>& d) {
    CHILDREN(d, rlEffect, figures, rlRole, rlWeapon, rlPet, rlSkill, rlSchoolBus, rlBoss, skill, sparks, stars, bloodSprite, remainBlood, speaker,
             skillIcon);
}
