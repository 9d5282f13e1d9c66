#include "game/events/rules/Hollin_ReadDatas.h"

struct Hollin_ReadDatas::Inner {};
Hollin_ReadDatas::Hollin_ReadDatas() : inner(new Inner) {}
Hollin_ReadDatas::~Hollin_ReadDatas() { delete inner; }
std::vector<int> Hollin_Exclusive_Reward::getExclusiveReward() const { return {}; }
int Hollin_Exclusive_Dungeons::getReward(bool) const { return -1; }
Row<LittleLevelData> Hollin_ReadDatas::exclusiveLevel(LevelId) const { return {}; }
Row<Hollin_Exclusive_Reward> Hollin_ReadDatas::hollinExclusiveReward() const { return {}; }
Row<Hollin_Exclusive_Dungeons> Hollin_ReadDatas::hollinExclusiveDungeons() const { return {}; }
Row<Hollin_Exclusive_Mission> Hollin_ReadDatas::hollinExclusiveMission() const { return {}; }
Row<Hollin_Exclusive_HappyHit> Hollin_ReadDatas::hollinExclusiveHappyHit() const { return {}; }
