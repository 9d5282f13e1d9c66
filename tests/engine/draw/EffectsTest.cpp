/*
 * Checks particles, trails and blob shadows by the picture they give: the renderer's count of
 * triangles, or the light at single pixels. EffectStudio puts a source node ten units before the
 * camera, and particles() hands out an effect that is stopped and bare. A case sets what it needs,
 * calls play() or restart(), lets time pass in steps of 0.02 and draws. To know where to look,
 * cases turn a place in the world into a pixel with camera.toPixel().
 */
#include "engine/draw/BlobShadow.h"
#include "engine/draw/Particles.h"
#include "engine/draw/Trail.h"
#include "engine/widgets/Atlases.h"
#include "tests/engine/draw/Studio.h"

extern long allocations;
namespace {
// Looks from ten units away; effects are made of white spots.
struct EffectStudio : Studio {
    Atlases atlases{pictures};
    Node& source{node("source", {0, 0, 10})};

    EffectStudio() { atlases.add("effects", R"({"sprites": {"glow": [0, 0, 64, 64], "trail": [0, 0, 64, 64]}})", &pictures.spot()); }
    // The component plays as soon as it is added, so it is stopped and cleared here; at a rate of
    // 0 only bursts bring particles. Each call adds one more component to the source, so the cases
    // that call this in a loop destroy the old one first.
    Particles& particles() {
        Particles& made = *source.add<Particles>();
        made.stop();
        made.clear();
        made.speed = {0, 0};
        made.size = {1, 1};
        made.endColour = {};
        made.loops = false;
        made.rate = 0;
        return made;
    }
    void pass(double seconds) {
        for (; seconds > 0.001; seconds -= 0.02)
            stage.frame(0.02);
    }
    int count() {  // of particles in the picture
        // A particle counts as two triangles, so nothing else may be in the picture.
        renderer.figures = {};
        draw();
        return renderer.figures.triangles / 2;
    }
};
}  // namespace

TEST_CASE_FIXTURE(EffectStudio, "particles appear at their rate while the effect lasts, and it plays until the last is gone") {
    Particles& fire = particles();
    fire.rate = 50;
    fire.life = {0.5f, 0.5f};
    fire.play();
    pass(0.4);
    CHECK(count() == 20);
    pass(0.4);
    // At 0.8 seconds those born in the last 0.5 are alive: 50 times 0.5. The margin allows for one
    // more or less at the edge.
    CHECK(count() == doctest::Approx(25).epsilon(0.05));
    pass(0.6);  // its second is over, the last ones still fly
    CHECK(fire.isPlaying());
    pass(0.2);
    CHECK(!fire.isPlaying());
    CHECK(count() == 0);
    fire.play();
    pass(0.1);
    CHECK(count() == 5);
    source.setActive(false);
    source.setActive(true);
    CHECK(count() == 0);  // begins anew when it is shown
}
TEST_CASE_FIXTURE(EffectStudio, "bursts come at their moments, once in each round, and never more than `most`") {
    Particles& bang = particles();
    bang.bursts = {{0, 8}, {0.5f, 100}};
    bang.most = 30;
    bang.life = {10, 10};
    bang.play();
    pass(0.02);
    CHECK(count() == 8);
    pass(0.46);
    CHECK(count() == 8);
    pass(0.1);
    // 8 are still alive, so only 22 of the 100 find room.
    CHECK(count() == 30);
    bang.restart();
    pass(0.02);
    CHECK(count() == 8);

    bang.bursts = {{0, 1}};
    bang.loops = true;
    bang.duration = 0.25f;  // no multiple of a step: the next round begins within one
    bang.restart();
    pass(1.1);
    // Rounds begin at 0, 0.25, 0.5, 0.75 and 1, and a life of 10 seconds keeps all five particles.
    CHECK(count() == 5);
}
TEST_CASE_FIXTURE(EffectStudio, "particles stay in the world when their node moves on, local ones go with it") {
    for (const bool local : {false, true}) {
        CAPTURE(local);
        Particles& dust = particles();
        dust.bursts = {{0, 1}};
        dust.life = {10, 10};
        dust.size = {3, 3};
        dust.local = local;
        dust.play();
        pass(0.02);
        // The particle is already born. With a size of 3 it reaches 1.5 to each side, so it can't
        // light the middle of both the old place and the new one, 3 units away.
        source.setLocalPosition({3, 0, 10});
        pass(0.02);
        draw();
        const Vec3 there = camera.toPixel({3, 0, 10});
        CHECK(at({45, 80}).g == doctest::Approx(local ? 0 : 1).epsilon(0.1));
        CHECK(at({there.x, there.y}).g == doctest::Approx(local ? 1 : 0).epsilon(0.1));
        dust.destroy();
        source.setLocalPosition({0, 0, 10});
    }
}
TEST_CASE_FIXTURE(EffectStudio, "below the interface's root effects go on while the game stands still") {
    stage.keepRealTime(source);
    source.setActive(false);
    source.setActive(true);
    Particles &glitter = particles(), &smoke = *node("smoke", {0, 0, 10}).add<Particles>();
    glitter.rate = 100;
    stage.timeScale = 0;
    glitter.play();
    pass(0.1);
    CHECK(glitter.isPlaying());
    glitter.stop();
    pass(1.1);
    CHECK(!glitter.isPlaying());
    CHECK(smoke.isPlaying());
}
TEST_CASE_FIXTURE(EffectStudio, "a steady effect allocates nothing") {
    Particles& rain = particles();
    rain.rate = 200;
    rain.loops = true;
    rain.play();
    source.add<Trail>();
    // This time and the two draws let buffers grow to their size before the count is taken.
    pass(1.5);
    draw();
    draw();
    const long before = allocations;
    stage.frame();
    window.begin();
    renderer.draw(stage.root());
    CHECK(allocations == before);
}
TEST_CASE_FIXTURE(EffectStudio, "a trail hangs where its node has been, and fades") {
    Trail& trail = *source.add<Trail>();
    trail.width = 2;
    trail.endWidth = 2;
    trail.endColour = {};
    trail.life = 0.5f;
    // 21 steps of 0.02 take 0.42 seconds, less than the trail's life of 0.5, so its middle at 1.5
    // is still there; the 0.6 seconds later on outlast it.
    for (int i = 0; i <= 20; ++i) {
        source.setLocalPosition({float(i) * 0.15f, 0, 10});
        stage.frame(0.02);
    }
    draw();
    const Vec3 half = camera.toPixel({1.5f, 0, 10});
    CHECK(at({half.x, half.y}).r > 0.5f);
    CHECK(at({half.x, half.y + 20}).r < 0.1f);
    pass(0.6);
    draw();
    CHECK(at({half.x, half.y}).r < 0.1f);
}
TEST_CASE_FIXTURE(EffectStudio, "the trail of a weapon stays around him who carries it") {
    Node& runner = node("runner", {-4, 0, 10});
    source.setParent(runner);
    Trail& trail = *source.add<Trail>();
    trail.carrier = &runner;
    trail.width = trail.endWidth = 1;
    trail.life = 1;
    for (int i = 0; i <= 20; ++i) {  // he runs to the right, the weapon goes up
        runner.move({0.2f, 0, 0});
        source.setLocalPosition({0, float(i) * 0.1f, 0});
        stage.frame(0.02);
    }
    draw();
    // The runner ends at x 0.2. The weapon passed height 1 at x -1.8 in the world, where a trail
    // without a carrier would hang; tied to the runner, it stands above him instead.
    const Vec3 above = camera.toPixel({0.2f, 1, 10}), behind = camera.toPixel({-1.8f, 1, 10});
    CHECK(at({above.x, above.y}).r > 0.3f);
    CHECK(at({behind.x, behind.y}).r < 0.1f);
}
TEST_CASE_FIXTURE(EffectStudio, "a shadow stays on the ground when its thing jumps, and shrinks") {
    camera.background = Block::WHITE;
    camera.node().setLocalPosition({0, 30, 0});
    camera.node().setLocalDegrees({90, 0, 0});  // from above
    source.setLocalPosition({0, 0, 0});
    source.add<BlobShadow>();
    auto dark = [this] {
        draw();
        int count = 0;
        for (std::size_t i = 0; i < seen.pixels.size(); i += 4)
            count += seen.pixels[i] < 200;
        return count;
    };
    const int standing = dark();
    CHECK(standing > 100);
    // This is 5 units below the camera. A shadow that rose with its thing would look larger from
    // there, not smaller.
    source.setLocalPosition({0, 25, 0});
    const int jumping = dark();
    CHECK(jumping > 20);
    CHECK(jumping < standing * 0.8);
    CHECK(at({45, 80}).r < 0.85f);
}
TEST_CASE_FIXTURE(EffectStudio, "a scaled node has larger particles, unless their size is the world's") {
    source.setLocalScale(4);
    for (const bool scaled : {true, false}) {
        CAPTURE(scaled);
        Particles& spot = particles();
        spot.bursts = {{0, 1}};
        spot.scaled = scaled;
        spot.play();
        pass(0.02);
        draw();
        // One unit beside the centre: a size of 1 reaches 0.5, and four times that reaches 2.
        const Vec3 beside = camera.toPixel({1, 0, 10});
        CHECK(at({beside.x, beside.y}).g == doctest::Approx(scaled ? 1 : 0).epsilon(0.2));
        spot.destroy();
    }
}
TEST_CASE_FIXTURE(EffectStudio, "the blank borders of a picture aren't drawn, and the rest keeps its place") {
    Particles& spot = particles();
    spot.bursts = {{0, 1}};
    spot.size = {4, 4};
    spot.play();
    pass(0.02);
    const auto lightAt = [&](Vec3 place) {
        const Vec3 pixel = camera.toPixel(Point{} + place);
        return at({pixel.x, pixel.y}).g;
    };
    const Vec3 left{-0.5f, 0.3f, 10}, right{0.5f, 0.3f, 10}, low{0.5f, -0.3f, 10};
    draw();
    const float before = lightAt(right);
    CHECK(lightAt(left) > 0.3f);
    CHECK(lightAt(low) > 0.3f);
    // The new atlas takes the old one's place while the particle lives. Of 64 pixels each way, 32
    // on the left and 32 below are blank, so only the upper right quarter is drawn.
    atlases.add("effects", R"({"sprites": {"glow": [0, 0, 64, 64]}, "blank": {"glow": [32, 0, 0, 32]}})", &pictures.spot());
    draw();
    CHECK(lightAt(left) == 0);
    CHECK(lightAt(low) == 0);
    CHECK(lightAt(right) == doctest::Approx(before).epsilon(0.02));
}
TEST_CASE_FIXTURE(EffectStudio, "a large particle is drawn within its picture's outline, and a small one whole") {
    atlases.add("effects", R"({"sprites": {"glow": [0, 0, 64, 64]}, "outline": {"glow": [[32, 0], [0, 0], [0, 0]]}})", &pictures.spot());
    Particles& spot = particles();
    spot.bursts = {{0, 1}};
    const auto lightAt = [&](float x, float y) {
        const Vec3 pixel = camera.toPixel(Point{} + Vec3{x, y, 10});
        return at({pixel.x, pixel.y}).g;
    };
    for (const float size : {6.0f, 1.0f}) {
        CAPTURE(size);
        spot.size = {size, size};
        spot.restart();
        pass(0.02);
        draw();
        // The same spot of the picture at both sizes. 0.26 to the left and 0.26 up lies just past
        // a line between the middles of the left and upper edges, as 0.52 is more than 0.5.
        const float off = size * 0.26f;
        CHECK((lightAt(-off, off) > 0) == (size < 2));
        for (const Vec2 rest : {Vec2{off, off}, Vec2{-off, -off}, Vec2{off, -off}, Vec2{-off, 0}})
            CHECK(lightAt(rest.x, rest.y) > 0.1f);
    }
}
TEST_CASE_FIXTURE(EffectStudio, "what reaches into the ground fades towards it, and isn't cut off") {
    Particles& burst = particles();
    burst.bursts = {{0, 1}};
    burst.size = {4, 4};
    burst.ground = -1;
    burst.play();
    pass(0.02);
    const auto lightAt = [&](float height, float fadeDown) {
        burst.fadeDown = fadeDown;
        draw();
        const Vec3 pixel = camera.toPixel({0, height, 10});
        return at({pixel.x, pixel.y}).g;
    };
    // The ground is at -1 and the fade 2 high: a height of 1.2 is 2.2 above it and keeps its
    // light, 0 is 1 above it and keeps half, and -1.2 lies below it and keeps next to none. A
    // fadeDown of 0 switches the fading off.
    CHECK(lightAt(1.2f, 2) == doctest::Approx(lightAt(1.2f, 0)));
    CHECK(lightAt(0, 2) == doctest::Approx(lightAt(0, 0) / 2).epsilon(0.1));
    CHECK(lightAt(-1.2f, 0) > 0.2f);
    CHECK(lightAt(-1.2f, 2) < 0.02f);
}
TEST_CASE_FIXTURE(EffectStudio, "what falls, falls in the units of its node") {
    source.setLocalScale(0.5f);
    Particles& stone = particles();
    stone.bursts = {{0, 1}};
    stone.life = {10, 10};
    stone.size = {2, 2};
    stone.pull = {0, -8, 0};
    stone.play();
    pass(1);
    draw();
    // In one second a pull of 8 makes a fall of half that, 4 units of the node, and at a scale of
    // 0.5 these are 2 in the world.
    const Vec3 below = camera.toPixel({0, -2, 10});
    CHECK(at({below.x, below.y}).g > 0.5f);
}
