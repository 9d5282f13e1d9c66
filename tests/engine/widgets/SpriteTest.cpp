#include "engine/widgets/Sprite.h"
#include "tests/engine/widgets/Easel.h"

static const Colour BLACK{0, 0, 0}, WHITE{}, RED{1, 0, 0}, GREEN{0, 1, 0}, BLUE{0, 0, 1};

TEST_CASE_FIXTURE(Easel, "a stretched picture keeps its borders, and one smaller than them keeps their proportions") {
    struct Case {
        std::string what, sprite;
        Vec2 at;
        Colour colour;
    };
    const Case cases[] = {
        {"left border", "size='400 400'", {-196, 0}, RED},
        {"is not stretched", "size='400 400'", {-176, 0}, WHITE},
        {"upper border", "size='400 400'", {0, 196}, BLUE},
        {"right border", "size='400 400'", {196, 0}, GREEN},
        {"mirrored", "size='400 400' mirrored='true'", {-196, 0}, GREEN},
        {"as narrow as one border", "size='16 400'", {-4, 0}, RED},
        {"shows both", "size='16 400'", {4, 0}, GREEN},
        {"half filled, it is shorter", "size='400 400' fill='0.5'", {-4, 0}, GREEN},
        {"and ends there", "size='400 400' fill='0.5'", {12, 0}, BLACK},
        {"filled from the right", "size='400 400' fill='0.5' way='left'", {4, 0}, RED},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        load("<node at='0 0'><Sprite picture='framed' " + c.sprite + "/></node>");
        draw();
        CHECK(alike(on(c.at), c.colour));
    }
}
TEST_CASE_FIXTURE(Easel, "a filled picture shows its part from the right side on") {
    struct Case {
        std::string way;
        float fill;
        const char* seen;
    };  // at left, upper, right, lower and the four corners between
    const Case cases[] = {
        {"right", 0.25f, "L"},
        {"left", 0.25f, "R"},
        {"up", 0.25f, "D"},
        {"down", 0.25f, "U"},
        {"clockwise", 0.2f, "U1"},
        {"clockwise", 0.45f, "U1R2"},
        {"clockwise", 0.7f, "U1R2D3"},
        {"clockwise", 1, "4U1LR3D2"},
        {"counterClockwise", 0.2f, "4"},
        {"counterClockwise", 0.45f, "4L3"},
        {"right", 0, ""},
        {"clockwise", 0, ""},
    };
    const struct {
        char name;
        Vec2 at;
    } spots[] = {{'L', {-180, 20}}, {'R', {180, -20}},  {'U', {20, 180}},    {'D', {-20, -180}},
                 {'1', {150, 170}}, {'2', {150, -170}}, {'3', {-170, -150}}, {'4', {-150, 170}}};
    for (const Case& c : cases) {
        CAPTURE(c.way);
        CAPTURE(c.fill);
        load("<node><Sprite picture='plain' size='400 400' way='" + c.way + "' fill='" + std::to_string(c.fill) + "'/></node>");
        draw();
        for (const auto& spot : spots) {
            const bool linear = c.way.size() < 6;  // its corners belong to two sides
            if (linear && spot.name < 'A')
                continue;
            CAPTURE(spot.name);
            CHECK(alike(on(spot.at), std::string_view(c.seen).find(spot.name) == std::string_view::npos ? BLACK : WHITE));
        }
    }
}
TEST_CASE_FIXTURE(Easel, "a picture has its own size unless it is given one, and can be fitted into a box") {
    struct Case {
        std::string what, sprite;
        Vec2 room;
    };
    const Case cases[] = {
        {"as it was drawn", "picture='plain'", {80, 80}},
        {"a width alone", "picture='plain' size='200'", {200, 200}},
        {"borders let it be stretched", "picture='framed' size='200'", {200, 80}},
        {"by its other name", "picture='other' size='200'", {200, 80}},
        {"nothing", "", {0, 0}},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        CHECK(load("<node><Sprite " + c.sprite + "/></node>").component<Sprite>()->room() == c.room);
    }
    load("<node><Sprite picture='plain' size='400 160' keepShape='true'/></node>");
    draw();
    CHECK(alike(on({-70, 70}), WHITE));
    CHECK(alike(on({-100, 0}), BLACK));
}
TEST_CASE_FIXTURE(Easel, "a picture that nobody made is told once, and something is seen in its place") {
    load("<node><Sprite picture='plane' size='400 400'/><Sprite picture='plane'/></node>");
    draw();
    draw();
    CHECK(lines.size() == 1);
    CHECK(lines.at(0).find("plane") != std::string::npos);
    CHECK(!alike(on({0, 0}), BLACK));
}
TEST_CASE_FIXTURE(Easel, "a damaged table of an atlas costs what is damaged, and no more") {
    struct Case {
        std::string what, table;
        bool good, found;
    };
    const Case cases[] = {
        {"good", R"({"sprites": {"a": [0, 0, 4, 4]}})", true, true},
        {"cut off", R"({"sprites": {"a": [0, 0, )", false, false},
        {"no table", "[]", false, false},
        {"three numbers", R"({"sprites": {"a": [0, 0, 4]}})", true, false},
        {"far outside", R"({"sprites": {"a": [0, 0, 1e30, 4]}})", true, false},
        {"below nothing", R"({"sprites": {"a": [0, 0, -4, 4]}})", true, false},
        {"no size at all", R"({"sprites": {"a": [0, 0, 0, 0]}, "scale": 0})", true, true},
        {"borders of text", R"({"sprites": {"a": [0, 0, 4, 4]}, "slice": {"a": "wide"}})", true, true},
        {"alias of itself", R"({"sprites": {}, "alias": {"a": "a"}})", true, false},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        CHECK(atlases.add("new", c.table, &page) == c.good);
        CHECK((atlases.find("a", "new") != nullptr) == c.found);
        if (!c.found)
            continue;
        load("<node><Sprite picture='a' size='100 100'/></node>");
        draw();
        atlases.add("new", R"({"sprites": {}})", &page);
    }
}
