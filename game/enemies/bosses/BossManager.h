#pragma once
#include "engine/scene/Component.h"

// Holds the run scene's own bosses.
class BossManager : public Component {
public:
    static Ref<BossManager> self;
    Ref<Node> reverseBoss, storyEnemy;
    void Reset();
    void created() override { self = this; }
    static void describe(Description<BossManager>& d);
};
