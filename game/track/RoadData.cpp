#include "game/track/RoadData.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"

void ObstructData::place(Node& thing) const {
    thing.setLocalPosition(position);
    thing.setLocalDegrees(rotation);
    thing.setLocalScale(localScale);
}
void SplineData::describe(Description<SplineData>& d) { FIELDS(d, coinCount, isFruit, closeFruit, duration, localPosition, localRotate); }
void AirFlyData::describe(Description<AirFlyData>& d) { FIELDS(d, localPosition, totalTime); }
void SnowBallParam::describe(Description<SnowBallParam>& d) { FIELDS(d, snowName, offset, localRotate, speed); }
void SnowBallData::describe(Description<SnowBallData>& d) {
    FIELDS(d, movePosition);
    d.field("ball", &SnowBallData::snowBallParam);
}
void BombRange::describe(Description<BombRange>& d) { FIELDS(d, range, roadIndex); }
void ObstructData::describe(Description<ObstructData>& d) {
    using T = ObstructData;
    FIELDS(d, name);
    d.field("at", &T::position);
    d.field("turn", &T::rotation);
    d.field("scale", &T::localScale);
    d.field("spline", &T::splineData);
    d.field("fly", &T::airFlyData);
    d.field("snow", &T::snowBallData);
    d.field("point", &T::collectPoint);
    d.field("bomb", &T::bombRange);
    FIELDS(d, snailDistance, snailSpeed);
    d.field("lane", &T::roadIndex);
}
void ObstructConfig::describe(Description<ObstructConfig>& d) {
    FIELDS(d, name);
    d.field("obstacle", &ObstructConfig::obstructData);
}
