#pragma once
#include "engine/scene/Component.h"

// Turns the carousel of packs below the channel's wheel. The first movement of a touch chooses the direction, and
// the carousel turns when the finger lifts.
class UIChannelActivityLuckyLiBaoDragControll : public Component {
public:
    void OnDrag(Vec2 delta);
    void OnPress(bool);
    static void describe(Description<UIChannelActivityLuckyLiBaoDragControll>& d);

private:
    bool isTouch = false;  // this touch has been judged
    bool isLeft = false, isRight = false;
};
