#pragma once
#include "engine/scene/Component.h"

// The parents of what a run puts on the road: enemies in use are below `enemys`; loose coins, fruit, shots and
// runners below `items`. They are destroyed with the run's scene. Also the run's clock, and what stops with it: while a screen
// holds the run, no clip and no particle of the world moves.
class GameControl : public Component {
public:
    static Ref<GameControl> self;
    Ref<Node> enemys, items;
    double time = 0;  // seconds in which what moves by itself has moved
    // Takes a thing from the pool to that place, below `items`. It is still hidden; null if there is no such thing.
    static Ref<Node> lay(std::string_view name, Point place, Turn turn = {});
    void takeBack();  // all of it to the pool: a new run would meet what the last one has left far ahead
    void created() override { self = this; }
    void fixedStep(float dt) override;
    void lateStep(float dt) override;
    void removed() override;
    static void describe(Description<GameControl>& d);
};
