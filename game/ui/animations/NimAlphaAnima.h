#pragma once
#include "game/ui/animations/NimAnimation.h"
class Widget;

// Fades the widget of its target in and out. A target without one is left alone.
class NimAlphaAnima : public NimAnimation {
public:
    float startAlpha = 0, endAlpha = 0;
    float startSpeed = 0, accelerate = 0;  // alpha per second; the sign must lead from startAlpha to endAlpha
    bool revert = false;                   // back and forth without end

    void reset() override;
    AnimaType getAnimaType() const override { return AnimaType::ALPHA; }
    static void describe(Description<NimAlphaAnima>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;

private:
    void setAlpha(float alpha);
    Ref<Widget> widget;
    float oriAlpha = 0, destAlpha = 0, speed = 0;
};
