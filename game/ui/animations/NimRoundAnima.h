#pragma once
#include "game/ui/animations/NimAnimation.h"

// Moves its node around a centre, with a growing radius in the intro and a shrinking one in the outro.
class NimRoundAnima : public NimAnimation {
public:
    Vec2 origon;                                                             // the centre
    float radio = 1, minRadio = 100, maxRadio = 300, radioAccelerate = 100;  // the radius, its limits, and its change per second
    bool stopBaseOnRadio = false;                                            // ends when the radius reaches a limit
    float rotateSpeed = 100, accelerate = 0;                                 // degrees a second
    float angleCount = 360, startAngle = 0;                                  // how far it moves, and from where
    float xRate = 1, yRate = 1;                                              // stretch the circle to an ellipse
    bool isClockwise = true;
    bool useTag = false;  // the centre is halfway between these two nodes, and the radius half their distance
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
