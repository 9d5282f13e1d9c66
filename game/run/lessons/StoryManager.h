#pragma once
#include "engine/scene/Component.h"
#include "game/basics/StoryType.h"

struct StoryConfig {        // a beat
    StoryType storyType{};  // its banner
    int createRoad = 0;     // empty pieces that the road lays before it
    static void describe(Description<StoryConfig>& d);
};
struct StoryInfo {
    std::vector<StoryConfig> storyConfig;
    int progress = 0;  // beats told in this run
    const StoryConfig* next() const { return std::size_t(progress) < storyConfig.size() ? &storyConfig[std::size_t(progress)] : nullptr; }
    static void describe(Description<StoryInfo>& d);
};

// The stories that road pieces tell beat by beat in a run.
//
//     <StoryManager> <story> <beat type="1" emptyRoads="2"/> <beat type="3"/> </story> </StoryManager>
class StoryManager : public Component {
public:
    static Ref<StoryManager> self;
    std::vector<StoryInfo> storyInfo;  // by story id
    void Reset();
    int GetCreateEmptyRoadCount(int id) const;  // empty pieces that the road lays before the next beat
    void tellNext(int id);                      // shows its banner and instruction; does nothing after the last beat
    void created() override { self = this; }
    static void describe(Description<StoryManager>& d);
};
