#pragma once
#include "engine/scene/Component.h"
class Widget;

// Slides a text in while it fades in, and out again.
class NimTextSlideIn : public Component {
public:
    enum class SLIDEMODE { TIME, DISTANCE, ACCELERATE };  // which value is given: maxSpeed, timeCount, or slideAcceleration itself
    enum class STATUS { Intro, Outro, Hide, Show };
    float startAlpha = 0, endAlpha = 1;
    Vec3 startPos, endPos;
    bool resetOnEnable = true, startOnEnable = false;
    float timeToStart = 0, timeCount = 0, startSpeed = 0, maxSpeed = 0, slideAcceleration = 0;
    SLIDEMODE mSlideMode = SLIDEMODE::TIME;
    STATUS mStatus = STATUS::Hide;

    void startIntro();
    void startOutro();
    void reset();
    void created() override;
    void enabled() override;
    void animationStep(float dt) override;
    static void describe(Description<NimTextSlideIn>& d);

private:
    void begin(STATUS phase);
    void stand(float part);
    float progress();
    bool starting = false;  // it is switching itself on, so enabled() must not reset it
    Ref<Widget> widget;
    Vec3 oriPos, destPos;
    float oriAlpha = 0, destAlpha = 1, startTime = 0, deltaTime = 0, distance = 0, speed = 0;
};
constexpr const char* namesOf(NimTextSlideIn::SLIDEMODE) { return "time distance accelerate"; }
