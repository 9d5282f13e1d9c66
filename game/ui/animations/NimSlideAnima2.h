#pragma once
#include "game/ui/animations/NimAnimation.h"

// Moves from one position to another, and back in the outro.
class NimSlideAnima2 : public NimAnimation {
public:
    Vec3 startPos, endPos;
    float startSpeed = 0, accelerate = 0;  // units a second
    bool horizon = false;                  // keeps its present height

    void init(Vec3 from, Vec3 to, float speed, float acceleration);  // for animations that code creates
    AnimaType getAnimaType() const override { return AnimaType::POSITION; }
    static void describe(Description<NimSlideAnima2>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;
    float travelled() const;  // 0 to 1: the square of the fraction travelled
private:
    Vec3 oriPos, destPos, mCurPos, direct, speed;
    float distance = 0;  // squared
};
