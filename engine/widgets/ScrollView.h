#pragma once
#include "engine/scene/Handlers.h"
#include "engine/widgets/TouchArea.h"

class Panel;

// A list or map that a finger scrolls inside the window of the Panel on the same node. Scrolling moves the node, and that
// window the opposite way. So the node's local position is the scroll offset, for example y = 300 after scrolling up by
// 300.
//
// It can be dragged on its empty areas and on every touch area below it; a drag that begins on a button doesn't click it.
// When released it keeps gliding, and it springs back when it has passed the end of its content.
class ScrollView : public TouchArea {
public:
    bool horizontal = false, vertical = true;
    bool restricted = true;      // it can't stay scrolled past its content
    bool onlyWhenNeeded = true;  // content that fits can't be dragged
    Vec2 margin;                 // empty space after the content
    Handlers dragBegan, dragEnded;

    // Scrolls smoothly until the node is at `place`. After 1 / strength seconds, two thirds of the way are done.
    void springTo(Vec2 place, float strength = 8);
    bool springing() const { return motion == Springing; }
    void centreOn(Node& item, float strength = 8);
    void moveTo(Vec2 place);  // at once
    void stop() { motion = Resting; }
    void pullBack(bool atOnce = false);  // back to its content, if it was scrolled past it

    // The content covers all visible widgets below the node, and any empty space before them in the template. It is
    // measured when the list is shown, touched or pulled back, unless setContent() was called.
    void setContent(Area content);  // in the units of the node
    void measure();
    Area content() const { return filled; }
    Area window() const;
    Vec2 part() const;      // the visible fraction of the content, 0 to 1
    Vec2 progress() const;  // the scroll position from the start (left, top) to the end, 0 to 1
    void setProgress(Vec2 progress);
    bool fits() const;

    // These are called by Fingers.
    bool halt();                   // true: it was gliding fast, and this touch only stops it
    bool follows(Vec2 way) const;  // whether a drag in this direction scrolls it
    void beginDrag();
    void dragBy(Vec2 way);
    void endDrag();
    bool scrolls();            // there is more than the window shows
    void turn(float notches);  // scrolls as the mouse wheel does; above 0: towards the start

    void created() override;
    void enabled() override;
    void disabled() override;
    void animationStep(float dt) override;
    Area touched() const override { return window(); }
    static void describe(Description<ScrollView>& d);

private:
    enum Motion { Resting, Dragged, Gliding, Springing } motion = Resting;
    Panel& panel() const;
    Vec2 place() const;
    Vec2 past() const;  // how far to move so that the content fills the window again
    void shift(Vec2 way);
    void glide(float dt);
    void settle(Vec2 speed);  // on a child, where there is a CentreOnChild
    Area filled;
    Vec2 beginning;  // the upper left corner of the window in the template
    bool byHand = false, stale = true;
    Vec2 target, speed, dragged;  // dragged: since the last step
    float strength = 8;
};
