#include "game/battle_screens/PVEUIBlood.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "tests/game/PanelFixture.h"
#include <doctest/doctest.h>

// In the tenth battle of a day the boss once died with a nearly full bar, because the drain takes minutes.
TEST_CASE_FIXTURE(PanelFixture, "a boss's bar shows at once what he has left, and drains behind it") {
    PVEUIBlood bar;
    bar.progress = newNode("trail").add<Sprite>();
    bar.rest = newNode("fill").add<Sprite>();
    bar.blood = newNode("number").add<Label>();
    const auto shows = [&](float rest, float trail, const char* number) {
        CHECK(bar.rest->fill == doctest::Approx(rest));
        CHECK(bar.progress->fill == doctest::Approx(trail));
        CHECK(bar.blood->text() == number);
    };
    bar.fill(1'000'000);
    bar.SetDate(400'000);
    shows(0.6f, 1, "600000/1000000");
    bar.BloodReduce(10);
    shows(0.6f, 0.9f, "600000/1000000");
    bar.SetDate(700'000);  // more than he has
    bar.BloodReduce(200);
    shows(0, 0, "0/1000000");
    bar.fill(150'000);  // the next boss
    shows(1, 1, "150000/150000");
}
