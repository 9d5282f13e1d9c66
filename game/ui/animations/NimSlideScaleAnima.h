#pragma once
#include "game/ui/animations/NimSlideAnima2.h"

// Slides and changes its size on the way.
class NimSlideScaleAnima : public NimSlideAnima2 {
public:
    Vec3 startScale{1, 1, 1}, endScale{1, 1, 1};
    float revertProgress = 0;  // above 0: at endScale by then, and back at startScale when it arrives

    static void describe(Description<NimSlideScaleAnima>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;
    void onAnimationEnd() override;

private:
    Vec3 oriScale{1, 1, 1}, destScale{1, 1, 1};
};
