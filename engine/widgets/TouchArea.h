#pragma once
#include "engine/widgets/Widget.h"

// An area of a screen that takes touches. Buttons, sliders and other controls derive from it. By itself it only blocks
// touches, as the shade behind a dialog does.
//
// Without a size it covers the picture or text on its node. Its depth is that of the nearest widget there. A touch
// reaches only the nearest area under it, and none that is disabled, hidden, transparent or outside the window of its
// panel.
//
// Other components of the node are notified too, if they have these methods: OnPress(bool) when a touch begins and ends,
// and OnDrag(Vec2) for each movement in canvas units.
class TouchArea : public Widget {
public:
    Vec2 centre;         // relative to the node; used only with a size
    bool quick = false;  // a target: it is tapped as soon as it comes up, also in the place of the one before, and by a thumb that slides far
    bool back = false;   // leads to the page before

    virtual Area touched() const;  // in the units of its node
    virtual void press(bool) {}
    virtual void slide(bool) {}  // whether lifting the finger now would be a tap; called when that changes
    virtual void drag(Vec2) {}
    virtual void click() {}                           // a tap that didn't scroll a list
    virtual void hover(bool) {}                       // the mouse pointer is over it
    virtual bool keepsDrag() const { return false; }  // true: dragging it doesn't scroll a list

    Vec2 room() const override;
    static void describe(Description<TouchArea>& d);
};
