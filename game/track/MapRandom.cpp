#include "game/track/MapRandom.h"
#include "engine/scene/Description.h"

void MapRandom::ResetMapRandom() {}
MapConfig MapRandom::GetNextMapContent() { return {}; }
void MapRandom::SkipMap(int) {}
std::vector<int> MapRandom::GetAllSceneID() const { return {}; }
int MapRandom::GetRoadCount(int) const { return 0; }
void MapRandom::describe(Description<MapRandom>& d) { d.plain(); }
