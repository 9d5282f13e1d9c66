#pragma once
#include "engine/widgets/Widget.h"

// The root of a screen, or a group inside one. What lies below it stays together: nothing of another
// panel comes between. Panels are ordered by the z of their nodes, the smaller the nearer (a screen
// shown with priority p lies at z = -p); one at the same z as the panel around it takes its place
// there by its depth, as a widget does.
class Panel : public Widget {
public:
    bool clip = false;    // what lies below is seen, and touched, inside `window` only
    bool answers = true;  // false: fingers reach nothing on it, but what lies under it
    Vec2 offset;          // of the window's centre; a list scrolls by moving its node and this against it

    Area window() const { return Area::around(offset, size); }  // in the units of its node
    static void describe(Description<Panel>& d);
};
