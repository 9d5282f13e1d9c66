#pragma once
#include "game/ui/animations/NimAlphaAnima.h"

// Fades in and out several times. Only the last end is reported.
class NimFlickerAnima : public NimAlphaAnima {
public:
    int times = 3;
    bool startAtIntro = false;  // true: each time is in and out, and it ends hidden. False: out and in, and it ends visible
    static void describe(Description<NimFlickerAnima>& d);

protected:
    void onAnimationEnd() override;

private:
    int counted = 0;
};
