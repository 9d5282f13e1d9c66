#pragma once
#include "game/ui/animations/NimAnimation.h"

// Grows out of a point to its full size, and shrinks back into it.
class NimPopUpAnimation : public NimAnimation {
public:
    Vec3 startScale, endScale{1, 1, 1};
    Vec3 startPos{0, -350, 0}, endPos;
    Ref<Node> mTarget;  // with useTarget: it grows out of this node's position
    bool useTarget = false;
    float speed = 2, accelerata = 10;  // of the scale, per second
    bool outroSpeedAtEnd = true;       // an outro starts at the speed with which the intro ended

    AnimaType getAnimaType() const override { return AnimaType::SCALE; }
    static void describe(Description<NimPopUpAnimation>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;

private:
    Vec3 from() const;
    Vec3 oriScale, destScale, oriPos, destPos, scaleDirect;
    float mCurSpeed = 0, distance = 0;
};
