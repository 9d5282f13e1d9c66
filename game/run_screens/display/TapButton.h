#pragma once
#include "engine/widgets/Button.h"

// A button on the display of a run. A swipe that begins on it steers the hero instead of clicking.
class TapButton : public Button {
public:
    static constexpr float SLIDING_TAP = 28;  // canvas units that a hasty thumb may move while it taps

    void press(bool down) override;
    void drag(Vec2 by) override { way = way + by; }
    void click() override;
    static void describe(Description<TapButton>& d);

private:
    Vec2 way;  // how far the finger has moved since it came down
};
