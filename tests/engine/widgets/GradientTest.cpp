#include "tests/engine/widgets/Easel.h"

TEST_CASE_FIXTURE(Easel, "a gradient goes from its colour above to the other below, and fades with its node") {
    load("<node> <Gradient colour='1 0 0' endColour='0 0 1 0' size='600 800' alpha='0.5'/> </node>");
    draw();
    CHECK(alike(on({0, 395}), {0.5f, 0, 0}));
    CHECK(alike(on({100, 0}), {0.25f, 0, 0}));
    CHECK(alike(on({0, -395}), {0, 0, 0}));
    CHECK(alike(on({0, 500}), {0, 0, 0}));
}
