#pragma once
#include "game/ui/animations/NimSlideAnima2.h"

// Moves and changes its scale on the way.
class NimSlideScaleAnima : public NimSlideAnima2 {
public:
    Vec3 startScale{1, 1, 1}, endScale{1, 1, 1};
    float revertProgress = 0;  // above 0: reaches endScale at this progress, and startScale again at the end

    static void describe(Description<NimSlideScaleAnima>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;
    void onAnimationEnd() override;

private:
    Vec3 oriScale{1, 1, 1}, destScale{1, 1, 1};
};
