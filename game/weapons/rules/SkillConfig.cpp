#include "game/weapons/rules/SkillConfig.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/FileUtil.h"
#include "game/weapons/rules/Catalogue.h"
#include "game/weapons/rules/WeaponConfig.h"

static constexpr const char* NAME = "Skill_Config";

namespace {
// The table: one record with the list of skills.
struct SkillData {
    std::vector<SkillProperty> skillInfos, usersInfo;  // the second isn't used
    static void describe(Description<SkillData>& d) { FIELDS(d, skillInfos, usersInfo); }
};
const std::vector<SkillData> NO_SKILLS;
const char* broken(const SkillData& data) { return data.skillInfos.empty() ? "skillInfos" : nullptr; }
}  // namespace

struct SkillConfig::Inner final : TableListener {
    Table<SkillData> table{NAME, NO_SKILLS, nullptr, &broken};
    Catalogue<SkillProperty> skills;
    bool built = false;

    Inner() {
        table.listeners.push_back(this);
        table.needsRows = true;
    }
    void reloaded(AnyTable&) override { build(); }
    void build() {
        built = true;
        if (const Row<SkillData> data = table.record())
            skills.take(std::vector(data->skillInfos), &SkillProperty::skillId);
        else
            logError("Load {}.xml file fail.", NAME);
    }
};

SkillConfig::SkillConfig() : inner(new Inner) {}
SkillConfig::~SkillConfig() { delete inner; }
void SkillConfig::Initialize() {
    if (!inner->built)
        inner->build();
}
void SkillConfig::Save() {
    if (const Row<SkillData> data = inner->table.record())
        FileUtil::writeConfigToFile(NAME, *data, true);
}
void SkillConfig::createDefaultConfig() {
    SkillData sample;
    for (int skill = 0; skill < 10; ++skill) {
        const std::string number = textOf("{}_{}", skill / 2 + 1, skill % 2 + 1);
        sample.skillInfos.push_back({.skillId = skill, .spriteName = "skill" + number, .skillName = "技能" + number, .cdTime = 10});
    }
    FileUtil::writeConfigToFile(NAME, sample, false);
}
Row<SkillProperty> SkillConfig::getSkill(int skill) {
    Initialize();
    return inner->skills.find(skill);
}
SkillTiming SkillConfig::getSkillTiming(int skill) const {
    const Row<WeaponProperty> weapon = WeaponConfig::getWeaponVOBySkillID(skill);
    const Row<WeaponLevelProperty> level = weapon ? WeaponConfig::getWeaponLevelInfo(WeaponId(weapon->weaponId)) : nullptr;
    return level ? SkillTiming{level->duration, level->timeBetween, level->playTimes} : SkillTiming();
}
void SkillProperty::describe(Description<SkillProperty>& d) {
    FIELDS(d, skillId, spriteName, spriteNameAtDisble, skillName, longDesc, cdTime, prefabName);
}
