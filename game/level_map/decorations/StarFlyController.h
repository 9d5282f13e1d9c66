#pragma once
#include "engine/base/Ease.h"
#include "engine/scene/Component.h"
class Sprite;

// A star that flies to a place, flares up there, and is gone.
class StarFlyController : public Component {
public:
    void SetFlyParams(Point postion, Ease type, float time, float delay, Vec3 Scale);  // sets the way, and starts
    void StartFly();
    void AnimationEnd();
    void Shake(float time);
    void disabled() override { node().destroy(); }  // hiding ends its fading
    static void describe(Description<StarFlyController>& d);

private:
    Routine Disappear();
    Ref<Sprite> icon;
    Point targetposition;
    Ease moveType = Ease::Line;
    float movetime = 0, delay = 0;  // seconds
    Vec3 changescale{1, 1, 1};
};
