#pragma once
#include "engine/scene/Component.h"
class ProgressBar;
class Tween;

// A boss's health bar on the display of a run. At a hit it shrinks quickly and shakes; a pale bar behind it follows
// slowly and shows how much the hit took.
class BossAttack : public Component {
public:
    float Fast_Speed = 0.2f, Slow_Speed = 0.05f;  // share of the remaining way that a bar covers in 1/60 s
    float rate = 0.25f;                           // the shake ends within rate * Slow_Speed * 2 of the target

    void SetBloodVisible(bool blood, bool power);
    void setBossBlood(float blood);           // from 0 to 1
    void standAt(float blood);                // shows the bar there at once, for a fight that goes on
    void leaveWhenEmpty() { leaves = true; }  // the boss is beaten, while his end still plays
    void Reset();

    void animationStep(float dt) override;
    static void describe(Description<BossAttack>& d);

private:
    void GetHurt();  // starts the shake
    void Stop();
    Ref<Node> bossBlood;
    Ref<ProgressBar> bossBloodSlider, slow_foreground, bossPower;
    Ref<Tween> tween;
    float targetBloodRation = 0;
    bool leaves = false;
};
