#pragma once
#include "engine/scene/Component.h"
class Sprite;

// Counts the hits that follow each other quickly, up to 99, and shouts them from the second one on.
class RunCombo : public Component {
public:
    float distanceForCombo = 1;        // real seconds without a hit that end it
    void showCombo(int count);         // 0 ends it, anything else adds one hit
    void comboReset();
    int hits() const { return comboNumber; }
    void created() override { comboReset(); }
    void animationStep(float dt) override;
    static void describe(Description<RunCombo>& d);
private:
    void PlayNumberTween();
    Ref<Node> shout;
    Ref<Sprite> firstNum, secondNum;
    int comboNumber = 0;
    float sinceHit = 0;
};
