#pragma once
#include "engine/scene/Component.h"
class Sprite;
class Tween;
class Widget;

// Counts the hits that follow each other quickly, up to 99, and shouts them from the second one on.
class RunCombo : public Component {
public:
    float distanceForCombo = 1;  // real seconds without a hit that end it
    void showCombo(int count);   // 0 ends it, anything else adds one hit
    void comboReset();
    void ListenerCombo();  // ends it when the last hit is too long ago
    void PlayComboTween();
    void PlayNumberTween();
    void animationStep(float dt) override;
    static void describe(Description<RunCombo>& d);

private:
    Ref<Widget> comboContent;
    Ref<Tween> wordPop, digitsPop, splashPop;
    Ref<Sprite> firstNum, secondNum;
    int comboNumber = 0;
    float sinceHit = 0;
};
