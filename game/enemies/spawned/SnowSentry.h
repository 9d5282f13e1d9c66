#pragma once
#include "game/runner/fight/Swiped.h"

class SlideEnemy;

// A snowman at the kerb. A blow knocks him over, and his cold freezes the spawn-point enemies that stand near him.
// He stands again when his piece of road is laid anew.
class SnowSentry : public Swiped {
public:
    void OnSwipe(bool isLeft, Point place) override;
    void enabled() override;
    static void describe(Description<SnowSentry>& d);

private:
    Ref<SlideEnemy> figure;  // below it lies what a finger hits
    float reach = 300;       // of the frost
    float frostTime = 3;     // seconds
};
