/*
 * Lists the table fields of a level's row and brings its step count within 1 to 1000; mend()
 * itself always returns null.
 */
#include "game/pets/rules/PetLevelConfig.h"
#include "engine/scene/Description.h"
#include "game/core/Limits.h"

static constexpr Limit<PetLevelConfig> LIMITS[] = {{"upgradeTimes", &PetLevelConfig::upgradeTimes, 1, 1000}};

const char* PetLevelConfig::mend(PetLevelConfig& row) {
    keepWithin(LIMITS, row, "petLevelConfig", row.id);
    return nullptr;
}
void PetLevelConfig::describe(Description<PetLevelConfig>& d) { FIELDS(d, id, upgradeTimes, upgradePayConfigId); }
