#pragma once
#include "game/ui/animations/NimAnimation.h"

// Changes its size by so much a step, each time faster by the share `accelerate`.
class NimScaleAnima : public NimAnimation {
public:
    Vec3 startScale, endScale;
    float startSpeed = 0, accelerate = 0;

    AnimaType getAnimaType() const override { return AnimaType::POSITION; }
    static void describe(Description<NimScaleAnima>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;
    void onAnimationEnd() override { moved().setLocalScale(destScale); }

private:
    Vec3 oriScale, destScale, direct;
    float mCurSpeed = 0;
};
