#include "game/pets/rules/PetSkill.h"
#include "engine/scene/Description.h"
#include "game/core/Limits.h"
#include "game/core/NumberList.h"

static constexpr Limit<PetSkillLevelConfig> LIMITS[] = {{"duration", &PetSkillLevelConfig::duration, 0, 60},
                                                        {"cdTime", &PetSkillLevelConfig::cdTime, 0, 3600}};

const char* PetSkill::mend(PetSkill& row) {
    row.levelIds = numbersOf(row.levelStrs, ',', 0, "petSkillList", row.m_Id, "levelStrs");
    return row.levelIds.empty() ? "levelStrs" : nullptr;
}
const char* PetSkillLevelConfig::mend(PetSkillLevelConfig& row) {
    keepWithin(LIMITS, row, "petSkillLevelList", row.id);
    return nullptr;
}
void PetSkill::describe(Description<PetSkill>& d) { FIELDS(d, m_Id, itemId, unlockPayConfigId, levelStrs); }
void PetSkillLevelConfig::describe(Description<PetSkillLevelConfig>& d) { FIELDS(d, id, duration, cdTime, power); }
