#pragma once
#include "engine/scene/Component.h"

// Where what a run makes hangs: road enemies in use below `enemys`; loose coins, fruit, shots and runners
// below `items`. Destroying the run's scene takes them along.
class GameControl : public Component {
public:
    static Ref<GameControl> self;
    Ref<Node> enemys, items;
    void created() override { self = this; }
    static void describe(Description<GameControl>& d);
};
