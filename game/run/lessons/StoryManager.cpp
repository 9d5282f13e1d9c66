#include "game/run/lessons/StoryManager.h"
#include "engine/scene/Description.h"
#include "game/runner/GameConfig.h"

Ref<StoryManager> StoryManager::self;

void StoryManager::Reset() {
    for (StoryInfo& story : storyInfo)
        story.progress = 0;
}
int StoryManager::GetCreateEmptyRoadCount(int id) const {
    const StoryConfig* beat = std::size_t(id) < storyInfo.size() ? storyInfo[std::size_t(id)].next() : nullptr;
    return beat ? beat->createRoad : 0;
}
void StoryManager::tellNext(int id) {
    StoryInfo& story = storyInfo.at(std::size_t(id));
    const StoryConfig* beat = story.next();
    if (!beat)
        return;
    GameConfig::gameInterface->SetXiaLaKuang(beat->storyType);
    GameConfig::gameInterface->SetInstructGame(GameConfig::gameInterface->GetStoryIndex(beat->storyType));
    ++story.progress;
}

void StoryConfig::describe(Description<StoryConfig>& d) {
    d.field("type", &StoryConfig::storyType);
    d.field("emptyRoads", &StoryConfig::createRoad);
}
void StoryInfo::describe(Description<StoryInfo>& d) { d.field("beat", &StoryInfo::storyConfig); }
void StoryManager::describe(Description<StoryManager>& d) { d.field("story", &StoryManager::storyInfo); }
