#pragma once
#include "engine/scene/Component.h"

// Here the road tells the next beat of a story.
class StoryTrigger : public Component {
public:
    int id = 0;
    void volumeEntered(Volume& other) override;
    static void describe(Description<StoryTrigger>& d);
};
