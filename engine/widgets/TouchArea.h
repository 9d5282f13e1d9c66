#pragma once
#include "engine/widgets/Widget.h"

// A place on a screen that a finger can touch. Buttons, sliders and all else that answers derive from
// it; by itself it takes the touches away from what lies under it, as the shade behind a dialogue does.
//
// Without a size it is as large as the picture or text on its node. It lies as near as the nearest
// widget there: a finger reaches the nearest area under it and no other. Switched off, hidden, faded out
// or outside the window of its panel it isn't reached.
//
// Every component on the node hears of the touch, too, if it has these methods:
// OnPress(bool) when the finger goes down and up, OnDrag(Vec2) for each movement in units of the canvas.
class TouchArea : public Widget {
public:
    Vec2 centre;  // of the area, from the node's place; with a size only

    virtual Area touched() const;  // in the units of its node
    virtual void press(bool) {}
    virtual void slide(bool) {}  // the finger that holds it left it, or came back
    virtual void drag(Vec2) {}
    virtual void click() {}                           // down and up here, and no list was moved by it
    virtual void hover(bool) {}                       // a mouse stands on it
    virtual bool keepsDrag() const { return false; }  // true: a drag on it moves no list

    Vec2 room() const override;
    static void describe(Description<TouchArea>& d);
};
