#pragma once
#include "game/ui/animations/NimAnimation.h"

// Moves to a position and bounces back from it, less each time.
class NimSlideBoundAnima : public NimAnimation {
public:
    Vec3 startPos, endPos;
    float startSpeed = 0.2f, accelerate = 0.1f;   // units a second; an outro starts from rest
    bool boundIntro = false, boundOutro = false;  // whether it bounces
    float boundFactory = -0.2f;                   // the fraction of its speed that remains after a bounce

    AnimaType getAnimaType() const override { return AnimaType::SLIDEBOUNCE; }
    static void describe(Description<NimSlideBoundAnima>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;

private:
    Vec3 oriPos, destPos, mCurPos, direction, speed;
    bool moving = false;  // since the last bounce
};
