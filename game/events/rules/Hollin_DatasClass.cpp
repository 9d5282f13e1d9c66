#include "game/events/rules/Hollin_DatasClass.h"
#include "engine/scene/Description.h"

void Hollin_DatasClass::describe(Description<Hollin_DatasClass>& d) {
    FIELDS(d, id, activityName, spriteName, rewardStr, rewardRateStr, rewardDescStr, descUp, descDown);
}
