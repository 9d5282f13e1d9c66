/*
 * Draws two bars that chase one target at different speeds. setBossBlood() only sets the target;
 * animationStep() does the moving, and shakes the frame while the fast bar is still well away from
 * it. standAt() and Reset() set the bars directly, without a chase.
 */
#include "game/run_screens/display/BossAttack.h"
#include "engine/scene/Description.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/Tween.h"
#include <cmath>

static constexpr float STEPS = 60;  // a second; the speeds are shares per step

void BossAttack::SetBloodVisible(bool blood, bool power) {
    leaves = false;
    // The entrance plays only when the bar was hidden, so repeated calls don't restart it.
    if (blood && !bossBlood->active())
        bossBlood->component<Tween>()->restart();
    bossBlood->setActive(blood);
    bossPower->node().setActive(power);
    bossPower->setValue(0);
}
void BossAttack::setBossBlood(float blood) { targetBloodRation = clamp(blood, 0.0f, 1.0f); }
void BossAttack::standAt(float blood) {
    SetBloodVisible(true, false);
    setBossBlood(blood);
    bossBloodSlider->setValue(blood);
    slow_foreground->setValue(blood);
}
void BossAttack::Reset() {
    standAt(0);
    SetBloodVisible(false, false);
    Stop();
}

void BossAttack::animationStep(float dt) {
    if (!bossBlood->active())
        return;
    // A gain is shown at once; only losses are animated.
    if (targetBloodRation > bossBloodSlider->value())
        return bossBloodSlider->setValue(targetBloodRation);
    const float little = rate * Slow_Speed * 2;
    const auto follow = [&](ProgressBar& bar, float speed) {
        // The power makes the pace independent of the frame rate. With speed 0.2 and a target of
        // 0.5, a full bar drops to 0.9 after 1/60 s and to 0.82 after 1/30 s, just as two short
        // steps would do.
        const float value = mix(targetBloodRation, bar.value(), std::pow(1 - speed, dt * STEPS));
        // The chase alone only gets ever closer to 0. Below 0.025, with the default values, the
        // bar is set to exactly 0, which the test for leaving relies on.
        bar.setValue(targetBloodRation == 0 && value < little ? 0 : value);
    };
    follow(*bossBloodSlider, Fast_Speed);
    follow(*slow_foreground, Slow_Speed);
    const bool moves = bossBloodSlider->value() - targetBloodRation > little;
    // Acts only when the state changes; otherwise the shake would start over in every frame.
    if (moves != tween->on())
        moves ? GetHurt() : Stop();
    if (leaves && slow_foreground->value() == 0)
        SetBloodVisible(false, false);
}
void BossAttack::GetHurt() { tween->restart(); }
void BossAttack::Stop() {
    tween->rewind();
    tween->switchOn(false);
}

void BossAttack::describe(Description<BossAttack>& d) {
    using T = BossAttack;
    FIELDS(d, Fast_Speed, Slow_Speed, rate);
    CHILDREN(d, bossBlood);
    d.child("frame", &T::tween);
    d.child("foreground", &T::bossBloodSlider);
    CHILDREN(d, slow_foreground, bossPower);
}
