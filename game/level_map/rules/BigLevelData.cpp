#include "game/level_map/rules/BigLevelData.h"
#include "engine/scene/Description.h"

void BigLevelData::describe(Description<BigLevelData>& d) {
    d.field("levelID", &BigLevelData::levelID).field("levelName", &BigLevelData::levelName).field("levelState", &BigLevelData::levelState)
        .field("type", &BigLevelData::type);
}
