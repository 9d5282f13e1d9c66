#include "game/basics/Scale.h"
#include "engine/data/Json.h"
#include <doctest/doctest.h>
#include <fstream>
#include <iterator>

TEST_CASE("models and game have the same sizes and pace") {
    std::ifstream file("art/scale.json");
    Json art;
    REQUIRE(Json::read(std::string(std::istreambuf_iterator<char>(file), {}), art));
    const struct {
        const char *group, *name;
        float ours;
    } cases[] = {
        {"road", "paved", Scale::PAVED},
        {"road", "withKerbs", Scale::KERBS},
        {"road", "pieceLength", Scale::PIECE},
        {"road", "clearBeside", Scale::CLEAR_BESIDE},
        {"road", "clearAbove", Scale::CLEAR_ABOVE},
        {"hero", "height", Scale::HERO_HEIGHT},
        {"hero", "bodyHeight", Scale::BODY_HEIGHT},
        {"hero", "bodyWidth", Scale::BODY_WIDTH},
        {"hero", "slideHeight", Scale::SLIDING_HEIGHT},
        {"lowBar", "height", Scale::LOW_BAR_HEIGHT},
        {"highBar", "lowerEdge", Scale::HIGH_BAR_EDGE},
        {"coin", "across", Scale::COIN_ACROSS},
        {"coin", "apart", Scale::COIN_APART},
        {"coin", "centre", Scale::COIN_CENTRE},
        {"seconds", "jump", Scale::JUMP_TIME},
        {"seconds", "slide", Scale::SLIDE_TIME},
        {"seconds", "laneChange", Scale::LANE_TIME},
        {"speed", "slowest", Scale::SLOWEST},
        {"speed", "fastest", Scale::FASTEST},
        {"haze", "from", Scale::HAZE_START},
        {"haze", "full", Scale::HAZE_END},
    };
    CHECK(art["unitsPerMetre"].real() == Scale::METRE);
    CHECK(art["laneDistance"].real() == Scale::LANE);
    for (const auto& c : cases) {
        CAPTURE(c.group);
        CAPTURE(c.name);
        CHECK(art[c.group][c.name].real() == doctest::Approx(c.ours));
    }
}
