#pragma once
#include "engine/widgets/Widget.h"

// The root of a screen, or a group inside one. Its contents are drawn together: nothing of another panel comes between
// them. Panels are sorted by the z of their nodes, and a smaller z is nearer; that of a screen is minus its priority. A
// panel at the same z as the one around it is sorted among that one's widgets, by depth.
class Panel : public Widget {
public:
    bool clip = false;    // the contents are visible, and can be touched, inside `window` only
    bool answers = true;  // false: touches pass through it
    Vec2 offset;          // of the window's centre; scrolling moves the node one way and this the other

    Area window() const { return Area::around(offset, size); }  // in the units of its node
    static void describe(Description<Panel>& d);
};
