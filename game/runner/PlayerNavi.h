#pragma once
#include "game/runner/PlayerPart.h"

class SplinePath;

// The hero's step while he runs along a spline: he may change lanes, slide and, where it is allowed, jump.
class PlayerNavi : public PlayerPart {
public:
    void EnterNavi(bool autoNavi, Ref<SplinePath> spline, float maxShift);
    void EnterNaviFromAnotherNavi(Ref<SplinePath> spline);
    void NaviReset();  // to the spline's start
    void resume();     // from where he is
    void NaviRun(float dt);
    Point middle() const { return naviPrePos; }  // of the way, where he is
    static void describe(Description<PlayerNavi>& d);

private:
    Point pointIn(float seconds) const;
    float secondsIn(float dt) const;
    void standOnGround(float dt);
    void layShadows(float ground);
    void ApplyNaviJump(float dt);
    Point naviPrePos;
};
