#include "game/run/StoryManager.h"
#include "engine/scene/Description.h"

Ref<StoryManager> StoryManager::self;
void StoryManager::Reset() {}
int StoryManager::GetCreateEmptyRoadCount(int) const { return 0; }
void StoryManager::describe(Description<StoryManager>& d) { d.plain(); }
