#include "game/track/RoadData.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"

void ObstructData::place(Node& thing) const {
    thing.setLocalPosition(position);
    thing.setLocalDegrees(rotation);
    thing.setLocalScale(localScale);
}
void SplineData::describe(Description<SplineData>& d) {
    d.field("coinCount", &SplineData::coinCount).field("isFruit", &SplineData::isFruit).field("closeFruit", &SplineData::closeFruit)
        .field("duration", &SplineData::duration).field("localPosition", &SplineData::localPosition)
        .field("localRotate", &SplineData::localRotate);
}
void AirFlyData::describe(Description<AirFlyData>& d) {
    d.field("localPosition", &AirFlyData::localPosition).field("totalTime", &AirFlyData::totalTime);
}
void SnowBallParam::describe(Description<SnowBallParam>& d) {
    d.field("snowName", &SnowBallParam::snowName).field("offset", &SnowBallParam::offset)
        .field("localRotate", &SnowBallParam::localRotate).field("speed", &SnowBallParam::speed);
}
void SnowBallData::describe(Description<SnowBallData>& d) {
    d.field("movePosition", &SnowBallData::movePosition).field("ball", &SnowBallData::snowBallParam);
}
void BombRange::describe(Description<BombRange>& d) { d.field("range", &BombRange::range).field("roadIndex", &BombRange::roadIndex); }
void ObstructData::describe(Description<ObstructData>& d) {
    using T = ObstructData;
    d.field("name", &T::name).field("at", &T::position).field("turn", &T::rotation).field("scale", &T::localScale)
        .field("spline", &T::splineData).field("fly", &T::airFlyData).field("snow", &T::snowBallData)
        .field("point", &T::collectPoint).field("bomb", &T::bombRange)
        .field("snailDistance", &T::snailDistance).field("snailSpeed", &T::snailSpeed).field("lane", &T::roadIndex);
}
void ObstructConfig::describe(Description<ObstructConfig>& d) { d.field("name", &ObstructConfig::name).field("obstacle", &ObstructConfig::obstructData); }
