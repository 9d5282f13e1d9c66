#pragma once
#include "engine/scene/Component.h"

// A flat animation over a button that draws the eye to it once in a visit of its screen. It sits beside a Skeleton2D.
class ButtonHint : public Component {
public:
    static void playAll(const Node& screen);   // those whose button is shown and that haven't played yet
    static void clearAll(const Node& screen);  // the next visit plays them again
    static void describe(Description<ButtonHint>& d);

private:
    bool played = false;
};
