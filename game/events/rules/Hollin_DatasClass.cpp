#include "game/events/rules/Hollin_DatasClass.h"
#include "engine/scene/Description.h"

void Hollin_DatasClass::describe(Description<Hollin_DatasClass>& d) {
    d.field("id", &Hollin_DatasClass::id).field("activityName", &Hollin_DatasClass::activityName).field("spriteName", &Hollin_DatasClass::spriteName)
        .field("rewardStr", &Hollin_DatasClass::rewardStr).field("rewardRateStr", &Hollin_DatasClass::rewardRateStr)
        .field("rewardDescStr", &Hollin_DatasClass::rewardDescStr).field("descUp", &Hollin_DatasClass::descUp).field("descDown", &Hollin_DatasClass::descDown);
}
