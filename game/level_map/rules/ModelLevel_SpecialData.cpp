#include "game/level_map/rules/ModelLevel_SpecialData.h"
#include "engine/scene/Description.h"

void ModelLevel_SpecialData::describe(Description<ModelLevel_SpecialData>& d) {
    d.field("levelId", &ModelLevel_SpecialData::levelId).field("positionId", &ModelLevel_SpecialData::positionId)
        .field("typeId", &ModelLevel_SpecialData::typeId).field("time", &ModelLevel_SpecialData::time)
        .field("enterLevelId", &ModelLevel_SpecialData::enterLevelId).field("isDestory", &ModelLevel_SpecialData::isDestory)
        .field("enterType", &ModelLevel_SpecialData::enterType);
}
