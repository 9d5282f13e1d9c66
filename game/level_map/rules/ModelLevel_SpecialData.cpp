#include "game/level_map/rules/ModelLevel_SpecialData.h"
#include "engine/scene/Description.h"

void ModelLevel_SpecialData::describe(Description<ModelLevel_SpecialData>& d) {
    FIELDS(d, levelId, positionId, typeId, time, enterLevelId, isDestory, enterType);
}
