#pragma once
#include "engine/base/Current.h"
#include "engine/scene/Handlers.h"
#include <cmath>
#include <cstdint>
#include <vector>

class Canvas;
class Input;
class Node;
class ScrollView;
class Screen;
class TouchArea;
struct Touch;

// Routes touches to the touch areas of the screens, and scrolls lists. Several fingers may hold several widgets. A touch
// stays with the widget on which it began until the finger is lifted. It taps that widget unless it has scrolled a list or was
// a swipe.
//
// A second tap in the same place reaches nothing if something else lies there since the first one: a double tap on the key
// to a page would else also press what lies there on that page. Nor does the third one of a finger that drums on, for a while,
// unless it goes back over several pages.
class Fingers : public Current<Fingers> {
public:
    Fingers(const Input& input, Canvas& canvas, const Screen& screen);
    void step();  // after Input::nextFrame, before the steps of the stage

    // The area that a touch at this point of the canvas would reach, or null.
    Ref<TouchArea> under(Vec2 point) const;
    Ref<TouchArea> lastPressed() const { return last; }  // where the last touch began, even if it did nothing there; null if that was on no area
    Vec2 lastPoint() const { return lastPlace; }         // the same as a point of the canvas
    bool isBusy(const Touch& touch) const;               // whether it began on a touch area; still true in the frame in which it ends
    // It began on a touch area, and may still be a tap. Whoever reads swipes from Input leaves it alone while it may press a button,
    // or one movement would do two things.
    bool isTapping(const Touch& touch) const;
    // The last tap has paid for something: for a moment, nothing in its place takes another one, from whichever finger.
    void rest();
    // This node has come up by itself, under a finger that may be meant for something else. For so many seconds of interface
    // time, no new touch reaches it or what is below it, except quick targets. Nor does the second one of a double tap.
    void rest(const Node& newcomer, float seconds);
    // Whether the last touch was a tap on a button, and no target: the player waits for what comes of it.
    bool isWaiting() const { return waits; }
    Handlers clicked;  // called at each click of any button, before the button's own. A handler may take the Button&

private:
    struct Hold {
        std::int64_t id;
        Ref<TouchArea> area;
        Ref<ScrollView> view;  // the one that it scrolls
        Vec2 at, way;          // way: its whole movement
        bool inside;           // lifting it now would be a tap
        bool swiped;           // it has gone too far for a tap, except on a quick target
        Ref<TouchArea> stray;  // in place of `area`: it can't be pressed now, but its list can be scrolled
        float length() const { return std::hypot(way.x, way.y); }
    };
    static constexpr float LONGEST_TAP = 40;      // units that a finger may move while it taps: hasty thumbs slide far
    static constexpr float DOUBLE_TAP = 0.5f;     // seconds between two taps. With more, a player would have to wait for the new page
    static constexpr float SAME_PLACE = 80;       // units around the first tap
    static constexpr float LONGEST_DRUMMING = 1;  // seconds, after which it seems to mean what it taps
    void beginSeries();
    void drum(const TouchArea& area, Vec2 point);  // a touch there has not reached it, and the next one may follow at once
    const Hold* holdOf(const Touch& touch) const;
    bool isSecondTap(Vec2 point) const;
    bool isResting(const Node& node) const;
    bool isStray(const TouchArea& area, Vec2 point) const;
    void begin(const Touch& touch, Vec2 point);
    void move(Hold& hold, Vec2 point);
    void end(const Hold& hold, bool lost);
    bool canTap(const Hold& hold) const;
    void hoverAt(Vec2 point);
    void turnWheel(Vec2 point) const;  // scrolls the list there
    const Input& input;
    Canvas& canvas;
    const Screen& screen;
    std::vector<Hold> holds, released;  // released: in this frame
    Ref<TouchArea> last, hovered;
    Vec2 lastPlace;

    // The latest series of taps in one place
    Ref<const Node> tapped;  // by the last one that reached something
    Vec2 tapPlace;
    double doubleTapEnd = 0, seriesEnd = 0;  // when the next tap is no longer part of it; at the latest. As Stage::interfaceTime
    bool hasPaid = false, waits = false;

    struct Newcomer {
        Ref<const Node> node;
        double restsUntil;  // as Stage::interfaceTime
    };
    std::vector<Newcomer> newcomers;
    double lastStep = 0, lastTouch = -DOUBLE_TAP;  // likewise
};
