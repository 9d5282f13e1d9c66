#pragma once
#include "game/ui/animations/NimSlideScaleAnima.h"

// Moves, changes its scale and rotates on the way. At the end its rotation is 0.
class NimSlideScaleRotAnima : public NimSlideScaleAnima {
public:
    float rotaTotal = 0;      // degrees
    Vec3 rotaDiect{0, 1, 0};  // the axis

    static void describe(Description<NimSlideScaleRotAnima>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;
    void onAnimationEnd() override;
};
