#pragma once
#include "game/ui/animations/NimAnimation.h"

// Changes its scale by a fixed amount each step, which grows by the fraction `accelerate`.
class NimScaleAnima : public NimAnimation {
public:
    Vec3 startScale, endScale;
    float startSpeed = 0, accelerate = 0;
    int limitRate = 1000;  // after init(): the greater it is, the nearer to the end scale a phase stops

    void init(Vec3 from, Vec3 to, float speed, float acceleration);  // for animations that code creates
    AnimaType getAnimaType() const override { return AnimaType::POSITION; }
    static void describe(Description<NimScaleAnima>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;
    void onAnimationEnd() override { moved().scaleTo(destScale); }

private:
    Vec3 oriScale, destScale, direct;
    float mCurSpeed = 0, limit = 0;
};
