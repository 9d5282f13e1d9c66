#pragma once
#include "game/ui/animations/NimAnimation.h"

// Changes its scale by a growing amount each step and then swings around endScale with a shrinking amplitude. It stops at
// the first turning point that is near enough: with the defaults a tenth above endScale, and nearer with a greater
// boundLimitRate.
class NimScaleBoundAnima : public NimAnimation {
public:
    Vec3 startScale, endScale;
    float startSpeed = 0.2f, accelerate = 0.1f;
    float BounceFactor = 0.2f;                  // amplitude of the first swing, as a fraction of endScale
    float changeRate = 2;                       // by which the swings become smaller
    bool boundInOutro = true;                   // an outro grows before it shrinks
    int limitRate = 1000, boundLimitRate = 50;  // the greater, the smaller the tolerance

    void init(Vec3 from, Vec3 to, float speed, float acceleration);  // for animations that code creates
    AnimaType getAnimaType() const override { return AnimaType::SCALEBOUND; }
    static void describe(Description<NimScaleBoundAnima>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;
    void onAnimationEnd() override;

private:
    void goTo(Vec3 scale);
    void rebound();
    void arrive(Vec3 next);
    Vec3 oriScale, destScale, direct;
    float mCurSpeed = 0, limit = 0, limit2 = 0, power = 1;
    bool upper = true, bouncing = false;  // upper: the next swing goes above endScale
};
