#pragma once
#include "game/ui/animations/NimAnimation.h"

// Leads its node around a centre, wider and wider in the intro and closer in the outro.
class NimRoundAnima : public NimAnimation {
public:
    Vec2 origon;                                                             // the centre
    float radio = 1, minRadio = 100, maxRadio = 300, radioAccelerate = 100;  // the radius, its bounds, and its growth a second
    bool stopBaseOnRadio = false;                                            // ends where the radius meets a bound
    float rotateSpeed = 100, accelerate = 0;                                 // degrees a second
    float angleCount = 360, startAngle = 0;                                  // how far it goes, and from where
    float xRate = 1, yRate = 1;                                              // an ellipse
    bool isClockwise = true;
    bool useTag = false;  // the centre lies between these two nodes, on whose places it begins
    Ref<Node> tag1, tag2;

    void reset() override;
    AnimaType getAnimaType() const override { return AnimaType::POSITION; }
    static void describe(Description<NimRoundAnima>& d);

protected:
    void onAwake() override;
    void onAnimaStart() override;
    void onUpdate(float dt) override;

private:
    void begin(float angle);
    void turn(float by);
    float mCurAngle = 0, mCurSpeed = 0, mCurRadio = 0, swept = 0;
};
