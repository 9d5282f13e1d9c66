#pragma once
#include "game/ui/animations/NimAnimation.h"

// Moves by a fixed distance each step, which grows by the fraction `accelerate`.
class NimSlideAnima : public NimAnimation {
public:
    Vec3 startPos, endPos;
    float startSpeed = 0, accelerate = 0;

    void init(Vec3 from, Vec3 to, float speed, float acceleration);  // for animations that code creates
    AnimaType getAnimaType() const override { return AnimaType::POSITION; }
    static void describe(Description<NimSlideAnima>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;

private:
    Vec3 oriPos, destPos, direct;
    float mCurSpeed = 0;
};
