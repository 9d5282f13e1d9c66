#pragma once
#include "engine/scene/Component.h"
class Sprite;
class Tween;
class Widget;

// Counts hits in quick succession, up to 99, and shows the count from the second one on.
class RunCombo : public Component {
public:
    float distanceForCombo = 1;  // seconds of interface time without a hit that end it, also while the display is hidden
    void showCombo(int count);   // 0 ends it, anything else adds one hit
    void comboReset();
    void ListenerCombo();  // ends it if the last hit is too long ago
    void PlayComboTween();
    void PlayNumberTween();
    void animationStep(float dt) override;
    static void describe(Description<RunCombo>& d);

private:
    float timeLeft() const;
    Ref<Widget> comboContent;
    Ref<Tween> wordPop, digitsPop, splashPop;
    Ref<Sprite> firstNum, secondNum;
    int comboNumber = 0;
    double lastComboTime = 0;  // by Stage::interfaceTime
};
