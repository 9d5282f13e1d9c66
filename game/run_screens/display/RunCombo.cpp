/*
 * Turns hits into a count and its animation. A hit enters through showCombo, which raises the
 * count and notes the time; the second hit plays word and splash and schedules the digits, and
 * later hits replay digits and splash directly. animationStep derives the fade from the time that
 * is left and ends the count when none is. Both ways of ending go through comboReset, which also
 * drops the scheduled digits.
 */
#include "game/run_screens/display/RunCombo.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"

static constexpr int MOST = 99;
static constexpr float APART = 25;      // distance of each of two digits from the middle
static constexpr float OVERLAP = 0.2f;  // seconds by which the digits come before the word has settled
static constexpr float FADES = 0.2f;    // the last seconds
static constexpr float GROWS = 0.3f;    // share of its size that it gains up to the greatest count

void RunCombo::showCombo(int count) {
    if (count == 0)
        return comboReset();
    comboNumber = min(comboNumber + 1, MOST);
    lastComboTime = Stage::current().interfaceTime;
    if (comboNumber == 2)
        PlayComboTween();
    else if (comboNumber > 2)
        PlayNumberTween();
}
void RunCombo::comboReset() {
    comboNumber = 0;
    // The second hit may have scheduled the digits already. Without this they would be set up
    // after the reset, for a count of 0.
    cancel(&RunCombo::PlayNumberTween);
    comboContent->node().setActive(false);
    digitsPop->node().setActive(false);
}

void RunCombo::PlayComboTween() {
    comboContent->node().setActive(true);
    comboContent->node().setLocalScale(1);
    wordPop->restart();
    splashPop->restart();
    // A third hit within this delay shows its digits at once. This call still comes, and then
    // plays them again with the count of that moment.
    after(wordPop->duration - OVERLAP, &RunCombo::PlayNumberTween);
}
void RunCombo::PlayNumberTween() {
    const bool two = comboNumber > 9;
    // A count of 37 shows combo_3 on the left and combo_7 on the right; a count of 7 shows combo_7
    // alone in the middle.
    firstNum->setPicture(textOf("combo_{}", two ? comboNumber / 10 : comboNumber));
    firstNum->node().setLocalPosition({two ? -APART : 0, 0, 0});
    secondNum->setPicture(textOf("combo_{}", comboNumber % 10));
    secondNum->node().setActive(two);
    // A count of 33 gives a scale of 1.1, and 99 gives 1.3.
    comboContent->node().setLocalScale(1 + GROWS * float(comboNumber) / MOST);
    digitsPop->node().setActive(true);
    digitsPop->restart();
    // On the second hit PlayComboTween has already started the splash.
    if (comboNumber > 2)
        splashPop->restart();
}
float RunCombo::timeLeft() const { return distanceForCombo - float(Stage::current().interfaceTime - lastComboTime); }
void RunCombo::animationStep(float) {
    if (!comboNumber)
        return;
    // Full until 0.2 s are left; with 0.1 s left it is 0.5.
    comboContent->alpha = min(timeLeft() / FADES, 1.0f);
    ListenerCombo();
}
void RunCombo::ListenerCombo() {
    if (comboNumber && timeLeft() < 0)
        comboReset();
}

void RunCombo::describe(Description<RunCombo>& d) {
    using T = RunCombo;
    FIELDS(d, distanceForCombo);
    CHILDREN(d, comboContent);
    d.child("ComboSprite", &T::wordPop);
    d.child("digits", &T::digitsPop);
    d.child("splash", &T::splashPop);
    CHILDREN(d, firstNum, secondNum);
}
