#include "game/pets/rules/PetSkill.h"
#include "engine/scene/Description.h"

void PetSkill::describe(Description<PetSkill>& d) {
    d.field("m_Id", &PetSkill::m_Id).field("itemId", &PetSkill::itemId).field("unlockPayConfigId", &PetSkill::unlockPayConfigId)
        .field("levelStrs", &PetSkill::levelStrs);
}
void PetSkillLevelConfig::describe(Description<PetSkillLevelConfig>& d) {
    d.field("id", &PetSkillLevelConfig::id).field("duration", &PetSkillLevelConfig::duration).field("cdTime", &PetSkillLevelConfig::cdTime)
        .field("power", &PetSkillLevelConfig::power);
}
