#include "engine/app/FramePacer.h"
#include "engine/base/Random.h"
#include <algorithm>
#include <cmath>
#include <doctest/doctest.h>

// The game once slept for the rest of 1/60 s on top of the display's own wait, and so missed a refresh now and then.
TEST_CASE("frames of uneven work appear at an even pace on any display") {
    struct Case {
        const char* what;
        double hertz;
        int reported;
        bool swapWaits;
        double frameMs;
    };
    const Case cases[] = {
        {"60 Hz", 60, 60, true, 16.67},
        {"59.94 Hz, reported as 59", 59.94, 59, true, 16.68},
        {"120 Hz", 120, 120, true, 16.67},
        {"119.88 Hz, reported as 119", 119.88, 119, true, 16.68},
        {"144 Hz", 144, 144, true, 13.89},
        {"240 Hz", 240, 240, true, 16.67},
        {"a display that neither tells its rate nor makes the swap wait", 60, 0, false, 16.39},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        Random random(1);
        FramePacer pacer;
        pacer.setRefreshRate(c.reported);
        double now = 100, worstMs = 0;
        for (int frame = 0; frame < 2000; ++frame) {
            const double before = now;
            const bool stalls = frame % 500 == 0;
            now += stalls ? 0.1 : random.range(0.002f, 0.012f);
            if (now < pacer.nextSwap())
                now = pacer.nextSwap() + random.range(0.0f, 0.0003f);  // A sleep ends a little late.
            if (c.swapWaits)
                now = std::ceil(now * c.hertz) / c.hertz;
            pacer.swapped(now);
            if (frame % 500 > 3)  // It is back in step three frames after a stall.
                worstMs = std::max(worstMs, std::abs((now - before) * 1000 - c.frameMs));
        }
        CHECK(worstMs < 0.4);
    }
}
