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
void BombPlaneData::describe(Description<BombPlaneData>& d) { d.field("bomb", &BombPlaneData::bombRange); }
void CollectPoint::describe(Description<CollectPoint>& d) { FIELDS(d, localPosition); }
void SnailData::describe(Description<SnailData>& d) { FIELDS(d, distance, speed); }

void ObstructData::describe(Description<ObstructData>& d) {
    using T = ObstructData;
    FIELDS(d, name);
    d.field("at", &T::position).field("turn", &T::rotation).field("scale", &T::localScale).field("lane", &T::roadIndex);
    d.field("spline", &T::splineData).field("fly", &T::airFlyData).field("snow", &T::snowBallData);
    d.field("points", &T::collectPoint).field("raid", &T::bombPlaneData).field("snail", &T::snailData);
}

void ObstructConfig::describe(Description<ObstructConfig>& d) {
    FIELDS(d, name);
    d.field("obstacle", &ObstructConfig::obstructData);
}
