#pragma once
#include "game/track/machines/RoadMachine.h"

// A board that slides from `start` to `end` when the hero's passing sends it "Active". Each further "Active" starts the
// slide again.
class MoveBoardControl : public RoadMachine {
public:
    Ref<Node> start, end;  // beside the board, not on it: they must not travel with it
    void Active();
    void enabled() override;
    static void describe(Description<MoveBoardControl>& d);

protected:
    void work(float dt) override;

private:
    bool active = false;
    float progress = 0;  // 0 at `start`, 1 at `end`
};
