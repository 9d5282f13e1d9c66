#pragma once
#include "game/ui/animations/NimAlphaAnima.h"

// Fades in and out several times. Only the end of the last time is reported.
class NimFlickerAnima : public NimAlphaAnima {
public:
    int times = 3;
    bool startAtIntro = false;  // a time is in and out, and it ends hidden; else out and in, and it stays
    static void describe(Description<NimFlickerAnima>& d);

protected:
    void onAnimationEnd() override;

private:
    int counted = 0;
};
