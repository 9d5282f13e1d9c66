#include "game/enemies/forest/ForestRecords.h"
#include "engine/scene/Description.h"

void BossLevel::describe(Description<BossLevel>& d) { FIELDS(d, level, hitPoint); }
void StoneAttribute::describe(Description<StoneAttribute>& d) { FIELDS(d, percent, stoneCount, planeCount); }
void StoneLevelAttribute::describe(Description<StoneLevelAttribute>& d) { FIELDS(d, totalTime, attackTime, gravity, acceleration); }
void BossAttackInfo::describe(Description<BossAttackInfo>& d) { FIELDS(d, name, keyFrame, totalFrame); }
