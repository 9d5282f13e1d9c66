#pragma once
#include "game/ui/animations/NimAnimation.h"

// Scales an icon to its full size, such as the stars of a result. Its outro ends at once.
class NimStarAnima : public NimAnimation {
public:
    Vec3 startScale{1, 1, 1}, endScale{1, 1, 1};
    float startSpeed = 0, accelerate = 0;  // of the scale, a second

    AnimaType getAnimaType() const override { return AnimaType::SCALE; }
    static void describe(Description<NimStarAnima>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;

private:
    Vec3 oriScale{1, 1, 1}, destScale{1, 1, 1}, direct;
    float mCurSpeed = 0, distance = 0;
};
