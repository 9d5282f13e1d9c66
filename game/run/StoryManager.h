#pragma once
#include "engine/scene/Component.h"

// The stories that road pieces tell beat by beat in a run.
class StoryManager : public Component {
public:
    static Ref<StoryManager> self;
    void Reset();
    int GetCreateEmptyRoadCount(int id) const;         // empty pieces that the road lays before the next beat
    void created() override { self = this; }
    static void describe(Description<StoryManager>& d);
};
