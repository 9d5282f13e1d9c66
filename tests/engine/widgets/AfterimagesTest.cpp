#include "engine/widgets/Panel.h"
#include "tests/engine/widgets/Easel.h"

TEST_CASE_FIXTURE(Easel, "what leaves fades in its place between the others, upright, and is gone") {
    const Colour red{1, 0, 0}, green{0, 1, 0}, blue{0, 0, 1};
    Node& screens = load(R"(<node>
        <node name="far" at="0 0 100"><Panel/><Sprite picture="plain" size="720 1280" colour="#00ff00"/></node>
        <node name="leaving"><Panel/><node at="-200 300"><Sprite picture="plain" size="200 200" colour="#ff0000"/></node></node>
        <node name="near" at="0 0 -100"><Panel/><node at="-150 300"><Sprite picture="plain" size="40 800" colour="#0000ff"/></node></node></node>)");
    draw();
    REQUIRE(alike(on({-200, 300}), red));
    canvas.leaveImage(*screens.child("leaving"), 1, 0.5f);
    canvas.releaseUnused();  // as a run does that begins while the loading screen fades
    screens.child("leaving")->destroy();
    stage.frame(0);
    draw();
    CHECK(alike(on({-200, 300}), red));  // not a frame without it
    stage.frame(0.5);
    draw();
    CHECK(alike(on({-200, 260}), mix(red, green, 0.5f)));  // smaller, it has come nearer to the middle
    CHECK(alike(on({-200, 380}), green));
    CHECK(alike(on({-200, -260}), green));
    CHECK(alike(on({-150, 225}), blue));
    stage.frame(0.6);
    draw();
    CHECK(alike(on({-200, 225}), green));

    canvas.leaveShade(screens, red, 1);
    stage.frame(0.5);
    draw();
    CHECK(alike(on({300, 400}), mix(red, green, 0.5f)));
    CHECK(alike(on({-150, 225}), blue));
}

// It lay in front, and once sank behind the others in the frame in which it began to fade.
TEST_CASE_FIXTURE(Easel, "what leaves fades in front of others at its depth") {
    Node& screens = load(R"(<node><node name="page"><Panel/><Sprite picture="plain" size="200 200" colour="#00ff00"/></node>
        <node name="leaving"><Panel/><Sprite picture="plain" size="200 200" colour="#ff0000"/></node></node>)");
    draw();
    canvas.leaveImage(*screens.child("leaving"), 1, 1);
    screens.child("leaving")->destroy();
    stage.frame(0.5);
    draw();
    CHECK(alike(on({0, 0}), Colour{0.5f, 0.5f, 0}));
}

// Only one texture is kept for reuse. The others were once deleted while the painter still used them, which the
// sanitizers report.
TEST_CASE_FIXTURE(Easel, "two that leave together are gone together") {
    Node& screen = load(R"(<node><Panel/><Sprite picture="plain" size="200 200" colour="#ff0000"/></node>)");
    draw();
    canvas.leaveImage(screen, 1, 1);
    canvas.leaveImage(screen, 1, 1);
    screen.destroy();
    stage.frame(0.6);
    draw();
    stage.frame(0.6);
    draw();
    CHECK(!alike(on({0, 0}), Colour{1, 0, 0}));
}
