#include "game/pets/rules/PetLevelConfig.h"
#include "engine/scene/Description.h"

void PetLevelConfig::describe(Description<PetLevelConfig>& d) {
    d.field("id", &PetLevelConfig::id).field("upgradeTimes", &PetLevelConfig::upgradeTimes).field("upgradePayConfigId", &PetLevelConfig::upgradePayConfigId);
}
