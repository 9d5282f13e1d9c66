#pragma once
#include "game/ui/animations/NimAnimation.h"

// Slides by so many units a step, each time faster by the share `accelerate`.
class NimSlideAnima : public NimAnimation {
public:
    Vec3 startPos, endPos;
    float startSpeed = 0, accelerate = 0;

    void init(Vec3 from, Vec3 to, float speed, float acceleration);  // for one that code makes
    AnimaType getAnimaType() const override { return AnimaType::POSITION; }
    static void describe(Description<NimSlideAnima>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;

private:
    Vec3 oriPos, destPos, direct;
    float mCurSpeed = 0;
};
