#pragma once
#include "engine/scene/Handlers.h"
#include "engine/widgets/TouchArea.h"

class Panel;

// A list or map that a finger moves under the window of the Panel on the same node. It moves that node
// and the window against it, so the node's local place says how far it was moved: a list that was pushed
// up by 300 lies at y = 300.
//
// It can be dragged by its empty places and by every touch area below it; a button that was pressed
// meanwhile isn't clicked. Let go, it glides on, and comes back when it went past its content.
class ScrollView : public TouchArea {
public:
    bool horizontal = false, vertical = true;
    bool restricted = true;      // the content always fills the window; a short one stays at its beginning
    bool onlyWhenNeeded = true;  // content that fits can't be dragged
    Vec2 margin;                 // left free behind the content
    Handlers dragBegan, dragEnded;

    // Moves so that its node lies at `place` (x and y). 1 / strength is the time for the first two thirds of the way.
    void springTo(Vec2 place, float strength = 8);
    bool springing() const { return motion == Springing; }
    void centreOn(Node& item, float strength = 8);
    void moveTo(Vec2 place);  // at once
    void stop() { motion = Resting; }
    void pullBack(bool atOnce = false);  // to its content, when it went past it

    // The content is what can be seen below the node, and what lies free at its beginning in the template. It is
    // measured when the list is shown, touched or pulled back, until it is set by hand.
    void setContent(Area content);  // in the units of the node
    void measure();
    Area content() const { return filled; }
    Area window() const;
    Vec2 part() const;      // how much of the content the window shows, 0 to 1
    Vec2 progress() const;  // of the way from the beginning (left, top) to the end, 0 to 1
    void setProgress(Vec2 progress);
    bool fits() const;

    // For Fingers: a finger rests on it, begins to drag it, drags it, lets it go.
    bool halt();                   // true: it was gliding, and this touch only stops it
    bool follows(Vec2 way) const;  // a drag in this direction is its own
    void beginDrag();
    void dragBy(Vec2 way);
    void endDrag();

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
    Area filled;
    Vec2 beginning;  // the upper left corner of the window in the template
    bool byHand = false, stale = true;
    Vec2 target, speed, dragged;  // dragged: since the last step
    float strength = 8;
};
