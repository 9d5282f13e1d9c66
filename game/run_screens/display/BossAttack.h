#pragma once
#include "engine/scene/Component.h"
class ProgressBar;
class Tween;

// A boss's life on a run's display. The bar follows a blow quickly and trembles meanwhile; a pale one behind it
// follows slowly and shows how much the blow took.
class BossAttack : public Component {
public:
    float Fast_Speed = 0.2f, Slow_Speed = 0.05f;  // shares of what is left to go, in a sixtieth of a second
    float rate = 0.25f;                           // half of it, times Slow_Speed, is as good as nothing

    void SetBloodVisible(bool blood, bool power);
    void setBossBlood(float blood);  // from 0 to 1
    void standAt(float blood);       // shown so at once: a fight that goes on
    void Reset();

    void animationStep(float dt) override;
    static void describe(Description<BossAttack>& d);

private:
    void GetHurt();  // the bar trembles
    void Stop();
    Ref<Node> bossBlood;
    Ref<ProgressBar> bossBloodSlider, slow_foreground, bossPower;
    Ref<Tween> tween;
    float targetBloodRation = 0;
};
