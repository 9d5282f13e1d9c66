#include "game/runner/skills/SkillControl.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/data/Records.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/runner/skills/SkillFireArrow.h"
#include "game/runner/skills/SkillRecyle.h"

static constexpr const char* FILE_NAME = "content/data/SkillControlData.xml";

// What a row lacks that its kind of skill can't do without, or null if it is complete.
static const char* lack(const SkillControl& row) {
    const SkillFireArrowObject& rockets = row.skillFireArrow;
    if (row.skillType == SkillType::发射火箭)
        return rockets.enemyLevelData.empty() || rockets.obstructLevelData.empty() ? "slots" : rockets.speed <= 0 ? "a speed" : nullptr;
    if (row.skillType == SkillType::冲击波)
        return row.skillRecycle.moveTime <= 0 ? "a moveTime" : nullptr;
    return row.skillType == SkillType::None ? nullptr : "a known skillType";
}

void SkillControl::SetSkillRecycle(SkillRecyle& wave) const { wave.settings = skillRecycle; }
void SkillControl::SetSkillFireArrow(SkillFireArrow& fire) const { fire.rockets = skillFireArrow; }

// The rockets' interval is not part of the table: whoever starts a skill gives it.
void SkillControlData::Deserialize(SkillControl& control) const {
    control = {skillId, isPetSkill, skillName, skillType, skillRecycle.value_or(SkillRecycleObj()), skillFireArrow.value_or(SkillFireArrowObject())};
    control.skillFireArrow.interval = 0;
}

void SkillControlData::Serialize(const SkillControl& control) {
    *this = {control.skillId, control.isPetSkill, control.skillName, control.skillType, {}, {}};
    if (control.skillRecycle != SkillRecycleObj())
        skillRecycle = control.skillRecycle;
    if (const SkillFireArrowObject& rockets = control.skillFireArrow; !rockets.enemyLevelData.empty() || !rockets.obstructLevelData.empty())
        skillFireArrow.emplace(rockets).interval = 0;
}

std::vector<SkillControl> SkillControlData::read(std::string_view text, std::string& error) {
    std::vector<SkillControlData> rows;
    if (!readXml(text, rows, error))
        return {};
    std::vector<SkillControl> table(rows.size());
    for (std::size_t i = 0; i < rows.size(); ++i) {
        rows[i].Deserialize(table[i]);
        if (const char* wanted = table[i].skillId == int(i) ? lack(table[i]) : "its own number as skillId") {
            error = textOf("row {} needs {}", i, wanted);
            return {};
        }
    }
    return table;
}

std::vector<SkillControl> SkillControlData::load() {
    std::string error;
    const std::string text = RoleModelManager::instance ? RoleModelManager::instance->LoadSkillControlData() : Files::current().text(FILE_NAME);
    if (std::vector<SkillControl> rows = read(text, error); !rows.empty())
        return rows;
    logError("SkillControlData: {}", error);
    return read(Files::current().text(FILE_NAME), error);  // in place of a downloaded text that doesn't fit
}

void SkillRecycleObj::describe(Description<SkillRecycleObj>& d) { FIELDS(d, moveTime, distance, delay, duration, cameraOffset); }
void FireArrowPosData::describe(Description<FireArrowPosData>& d) { FIELDS(d, offsetToEnd, disToPlayer); }
void SkillFireArrowObject::describe(Description<SkillFireArrowObject>& d) {
    FIELDS(d, enemyLevelData, obstructLevelData, distance, speed, enemyLevelCamera, obstructLevelCamera, lookPointLocalPosition, count, interval);
}
void SkillControlData::describe(Description<SkillControlData>& d) {
    FIELDS(d, skillId, isPetSkill, skillName, skillType, skillRecycle, skillFireArrow);
}
