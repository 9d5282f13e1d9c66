#pragma once
#include "game/ui/animations/NimAnimation.h"

// Slides and hops back from where it arrives, less each time.
class NimSlideBoundAnima : public NimAnimation {
public:
    Vec3 startPos, endPos;
    float startSpeed = 0.2f, accelerate = 0.1f;   // units a second; an outro starts from rest
    bool boundIntro = false, boundOutro = false;  // whether it hops
    float boundFactory = -0.2f;                   // of its speed that a hop keeps

    AnimaType getAnimaType() const override { return AnimaType::SLIDEBOUNCE; }
    static void describe(Description<NimSlideBoundAnima>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;

private:
    Vec3 oriPos, destPos, mCurPos, direction, speed;
    bool moving = false;  // since the last hop
};
