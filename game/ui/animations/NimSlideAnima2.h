#pragma once
#include "game/ui/animations/NimAnimation.h"

// Slides from one place to another, and back in the outro.
class NimSlideAnima2 : public NimAnimation {
public:
    Vec3 startPos, endPos;
    float startSpeed = 0, accelerate = 0;  // units a second
    bool horizon = false;                  // keeps the height at which it stands

    void init(Vec3 from, Vec3 to, float speed, float acceleration);  // for one that code makes
    AnimaType getAnimaType() const override { return AnimaType::POSITION; }
    static void describe(Description<NimSlideAnima2>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;
    float travelled() const;  // 0 … 1: the squared part of the way
private:
    Vec3 oriPos, destPos, mCurPos, direct, speed;
    float distance = 0;  // squared
};
