#pragma once
#include "engine/scene/Component.h"

// Shows the fight points in digit sprites, which are its children from the highest digit to the ones, and counts up to a higher number.
class FightPoints : public Component {
public:
    void SetFightPoint(int points);  // at once
    void ShowNewFightPoint(int points);
    int shown() const { return now; }

    void animationStep(float) override;
    static void describe(Description<FightPoints>& d);

private:
    void showDigits();
    int now = 0, target = 0, step = 1;
};
