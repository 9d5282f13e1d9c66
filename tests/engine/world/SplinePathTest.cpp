/*
 * Checks points, directions and pace of a path, built from child nodes or from lists of points.
 * Positions run from 0 at the start to 1 at the end.
 */
#include "engine/world/SplinePath.h"
#include "engine/scene/Templates.h"
#include "engine/world/World.h"
#include <doctest/doctest.h>

TEST_CASE("a path leads through its nodes, wherever its own node lies") {
    Stage stage;
    Templates templates("/nowhere");
    templates.load("way", "<node at='100 0 0' turn='0 90 0'><SplinePath/><node/><node at='0 0 10'/><node at='5 0 20' turn='0 90 0'/></node>");
    SplinePath& path = *templates.copy("way", stage.root())->component<SplinePath>();
    struct Case {
        float t;
        Vec3 at;
    };
    // The quarter turn of the path's node carries its z to the world's x and its x to minus z, so
    // the child at 5 0 20 lies at 120 0 -5. A position beyond 1, such as 7, stays at the end.
    for (const Case& c : {Case{0, {100, 0, 0}}, {0.5f, {110, 0, 0}}, {1, {120, 0, -5}}, {7, {120, 0, -5}}}) {
        CAPTURE(c.t);
        CHECK(length(path.pointAt(c.t) - (Point{} + c.at)) < 1e-3f);
    }
    CHECK(path.length() > 20.6f);
    CHECK((path.turnAt(1) * Vec3{0, 0, 1}).z == doctest::Approx(-1));
    path.Setup(false);
    CHECK((path.turnAt(0) * Vec3{0, 0, 1}).x > 0.9f);
}
TEST_CASE("a way through even distances is walked at an even pace, with or without nodes") {
    Stage stage;
    Node& node = *new Node("way");
    node.setParent(stage.root());
    SplinePath& path = *node.add<SplinePath>();
    path.setPoints({{0, 7, 0}, {0, 7, 120}});
    for (int coin = 0; coin < 5; ++coin)
        CHECK(path.pointAt(float(coin) / 5).z == doctest::Approx(24 * coin));
    // A tenth of 20 is 2, so the pace is even from the start.
    path.setPoints({{}, {0, 0, 10}, {0, 0, 20}}, {{}, {}, {0, 90, 0}});
    CHECK(path.pointAt(0.1f).z == doctest::Approx(2));
    CHECK((path.turnAt(1) * Vec3{0, 0, 1}).x == doctest::Approx(1));
}
