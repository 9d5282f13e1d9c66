/*
 * Keeps a streak of hits alive with a timer and draws its number with one or two digit sprites.
 * showCombo() adds a hit and sets the timer back, animationStep() lets it run, and both end a
 * streak through comboReset(), which also hides the number.
 */
#include "game/run_screens/RunCombo.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"

static constexpr int MOST = 99;
static constexpr float POP = 1.45f, POP_TIME = 0.2f;   // size at first, seconds
static constexpr float APART = 22;                     // of two digits from the middle

void RunCombo::showCombo(int count) {
    if (count == 0)
        return comboReset();
    // The size of count doesn't matter: three calls with 5 make a streak of 3. At 99 the number
    // stays, but further hits still renew the timer and the pop.
    comboNumber = min(comboNumber + 1, MOST);
    sinceHit = 0;
    if (comboNumber > 1)
        PlayNumberTween();
}
void RunCombo::comboReset() {
    comboNumber = 0;
    shout->setActive(false);
}
void RunCombo::PlayNumberTween() {
    const bool two = comboNumber > 9;
    // 47 puts a 4 to the left and shows the 7 beside it; a single 7 stands in the middle, with the
    // second sprite hidden.
    firstNum->setPicture(textOf("combo_{}", two ? comboNumber / 10 : comboNumber));
    firstNum->node().setLocalPosition({two ? -APART : 0, firstNum->node().localPosition().y, 0});
    secondNum->setPicture(textOf("combo_{}", comboNumber % 10));
    secondNum->node().setActive(two);
    shout->setActive(true);
    shout->setLocalScale({POP, POP, 1});
    ScaleTween::begin(*shout, {1, 1, 1}, POP_TIME);
}
void RunCombo::animationStep(float dt) {
    if (comboNumber && (sinceHit += dt) > distanceForCombo)
        comboReset();
}

void RunCombo::describe(Description<RunCombo>& d) {
    using T = RunCombo;
    d.field("distanceForCombo", &T::distanceForCombo).child("shout", &T::shout).child("shout/firstNum", &T::firstNum).child("shout/secondNum", &T::secondNum);
}
