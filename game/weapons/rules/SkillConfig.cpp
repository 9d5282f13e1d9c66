#include "game/weapons/rules/SkillConfig.h"
#include "engine/scene/Description.h"

struct SkillConfig::Inner {};

SkillConfig::SkillConfig() : inner(new Inner) {}
SkillConfig::~SkillConfig() { delete inner; }
void SkillConfig::Initialize() {}
Row<SkillProperty> SkillConfig::getSkill(int) const { return {}; }
SkillTiming SkillConfig::getSkillTiming(int) const { return {}; }
void SkillProperty::describe(Description<SkillProperty>& d) {
    d.field("skillId", &SkillProperty::skillId).field("spriteName", &SkillProperty::spriteName).field("spriteNameAtDisble", &SkillProperty::spriteNameAtDisble)
        .field("skillName", &SkillProperty::skillName).field("longDesc", &SkillProperty::longDesc).field("cdTime", &SkillProperty::cdTime)
        .field("prefabName", &SkillProperty::prefabName);
}
