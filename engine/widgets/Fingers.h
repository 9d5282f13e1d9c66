#pragma once
#include "engine/base/Current.h"
#include "engine/scene/Handlers.h"
#include <cstdint>
#include <vector>

class Canvas;
class Input;
class Panel;
class ScrollView;
class Screen;
class TouchArea;
struct Touch;

// Routes touches to the touch areas of the screens, and scrolls lists. Several fingers may hold several widgets. A touch
// stays with the widget on which it began until the finger is lifted.
//
// A second tap in the same place reaches nothing if the page has turned at the first one: a double tap on the key to a page
// would else also press what lies there on that page.
class Fingers : public Current<Fingers> {
public:
    Fingers(const Input& input, Canvas& canvas, const Screen& screen);
    void step();  // after Input::nextFrame, before the steps of the stage

    // The area that a touch at this point of the canvas would reach, or null.
    Ref<TouchArea> under(Vec2 point) const;
    Ref<TouchArea> lastPressed() const { return last; }  // where the last touch began; null if that was on no area
    Vec2 lastPoint() const { return lastPlace; }         // the same as a point of the canvas
    bool isBusy(const Touch& touch) const;               // whether it began on a touch area; still true in the frame in which it ends
    void spend(std::int64_t touch);                      // it does something else, too: once it has left its widget, lifting it is no tap
    // For so many seconds of interface time, no new touch within `room` units of the last one reaches anything: what lies
    // there by now isn't what the finger aimed at. Nor does lifting a finger that lies there already.
    void rest(float seconds, float room = EVERYWHERE);
    static constexpr float EVERYWHERE = 1e6f;
    static constexpr float DOUBLE_TAP = 0.5f;  // seconds that may lie between its taps. With more, a player would have to wait for the new page
    static constexpr float SAME_PLACE = 80;    // units around the first tap
    Handlers clicked;                          // called after each click of any button, for its sound. A handler may take the Button&

private:
    struct Hold {
        std::int64_t id;
        Ref<TouchArea> area;
        Ref<ScrollView> view;  // the one that it scrolls
        Vec2 at, way;          // way: its whole movement
        bool inside, moves;
    };
    static bool isDrag(const Hold& hold);
    bool restsAt(Vec2 point) const;
    bool hasTurnedAt(Vec2 point) const;
    void begin(const Touch& touch, Vec2 point);
    void move(Hold& hold, Vec2 point);
    void end(const Hold& hold, bool lost);
    bool isOver(const Hold& hold) const;
    void hoverAt(Vec2 point);
    void turnWheel(Vec2 point) const;  // scrolls the list there
    const Input& input;
    Canvas& canvas;
    const Screen& screen;
    std::vector<Hold> holds, released;  // released: in this frame
    Ref<TouchArea> last, hovered;
    Ref<Panel> tapped;  // the screen of the last tap that reached something
    Vec2 lastPlace, restPlace, tapPlace;
    float restRoom = 0;
    double restEnd = 0, doubleTapEnd = 0;  // as Stage::interfaceTime
};
