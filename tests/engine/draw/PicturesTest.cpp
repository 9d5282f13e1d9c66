/*
 * Follows pictures through being read, released, read again and waited for. Time passes only by
 * pass(), tidy() marks the point from which disuse counts, and step() takes in what the worker has
 * read. Since the file behind a picture can be repainted between two draws, the colour on the
 * screen tells whether the old memory or a new reading was used.
 */
#include "engine/base/Allocations.h"
#include "engine/draw/Painter.h"
#include "tests/engine/draw/SampleFolder.h"
#include "tests/engine/draw/Studio.h"
#include <chrono>
#include <filesystem>
#include <thread>

// Paints the file anew: then the screen tells whether it was read again.
static void paint(SampleFolder& samples, const std::string& name, Colour colour) {
    const Image image{1, 1, {std::uint8_t(colour.r * 255), std::uint8_t(colour.g * 255), std::uint8_t(colour.b * 255), 255}};
    const std::vector<std::uint8_t> png = image.toPng();
    samples.write(name + ".png", {png.begin(), png.end()});
}

TEST_CASE_FIXTURE(Studio, "tidying releases the pictures that are out of use, and they come back when they are drawn") {
    SampleFolder samples;
    Pictures own(samples.folder);
    paint(samples, "sign", Block::RED);
    // The block keeps this pointer through all that follows. A release frees the memory but not
    // the Picture, so the next draw can fill it again.
    block({0, 0, 10}, Block::WHITE).item.picture = &own.get("sign");
    draw();
    // From here on red means that the first reading was kept, and green that the file was read
    // again.
    paint(samples, "sign", Block::GREEN);
    own.tidy();

    Colour expected = Block::GREEN;
    SUBCASE("not drawn meanwhile") { own.pass(2); }
    SUBCASE("drawn meanwhile") {
        // Drawing after tidy() counts as use, so the time that passes next doesn't release it.
        draw();
        own.pass(2);
        expected = Block::RED;
    }
    SUBCASE("prepared meanwhile") {
        own.prepare("sign");
        own.pass(2);
        expected = Block::RED;
    }
    SUBCASE("released, and then read ahead") {
        own.pass(2);
        own.prepare("sign");
        own.get("sign");
    }
    SUBCASE("its file has gone") {
        own.pass(2);
        // Nothing can be read again, so the block comes out black.
        std::filesystem::remove(samples.folder + "/sign.png");
        expected = {0, 0, 0};
    }
    draw();
    CHECK(alike(at({45, 80}), expected));
}
// Frames that aren't drawn take none. Each holds as much memory as a loaded texture.
TEST_CASE_FIXTURE(Studio, "tidying forgets the textures that were read ahead for the scene before") {
    SampleFolder samples;
    Pictures own(samples.folder);
    paint(samples, "sign", Block::RED);
    own.prepare("sign");
    own.pass(1);
    own.tidy();
    SUBCASE("not prepared again") {
        // Gives the worker up to about five seconds, 1000 rounds of 5 ms.
        for (int i = 0; own.preparing() && i < 1000; ++i) {  // while it is being read it can't be dropped
            own.tidy();
            own.pass(2);
            std::this_thread::sleep_for(std::chrono::milliseconds(5));
        }
        CHECK(!own.preparing());
    }
    SUBCASE("prepared again") {
        own.prepare("sign");
        own.pass(2);
        // The new request came after tidy(), so the texture still waits to be taken.
        CHECK(own.preparing());
    }
}
// The worker may be done at any time: on a busy machine long after the texture was drawn, in a frame in which nothing else happens.
TEST_CASE_FIXTURE(Studio, "taking a texture that was read ahead makes a frame unsteady, also when it is no longer needed") {
    SampleFolder samples;
    Pictures own(samples.folder);
    // A string this long needs memory of its own, so handling the name can show up in the count of
    // allocations.
    const std::string name = "a_name_too_long_for_a_short_string";
    paint(samples, name, Block::RED);
    block({0, 0, 10}, Block::WHITE).item.picture = &own.get(name);
    own.pass(1);
    own.tidy();
    own.pass(2);
    own.prepare(name);
    draw();  // It was released, and is read here once more.
    while (own.preparing()) {
        const long allocations = Allocations::count(), events = Allocations::unsteadyEvents();
        own.step();
        // A step may find the worker not ready and do nothing. If it does allocate, it must also
        // report an unsteady event in the same step.
        CHECK((Allocations::count() == allocations || Allocations::unsteadyEvents() > events));
    }
}
TEST_CASE_FIXTURE(Studio, "beyond the budget the pictures go that were out of use longest, and never one in use") {
    SampleFolder samples;
    Pictures own(samples.folder);
    // Time passes after each picture, so they differ in how long they were out of use. "b" is read
    // before "a", so an order by name would drop the wrong one.
    const auto used = [&](const char* name) -> const Picture& {
        paint(samples, name, Block::RED);
        const Picture& picture = own.get(name);
        own.pass(1);
        return picture;
    };
    const Picture &older = used("b"), &newer = used("a"), &shown = used("c");
    block({0, 0, 10}, Block::WHITE).item.picture = &shown;
    const auto keptWithin = [&](std::size_t pictures) {
        // The three are single pixels and take equal memory, so the budget counts in pictures. At
        // 2 the oldest goes; at 0 the one just drawn still stays, over the budget.
        own.budget = pictures * shown.memory();
        draw();
        own.pass(1);
        return std::vector{!older.released(), !newer.released(), !shown.released()};
    };
    CHECK(keptWithin(3) == std::vector{true, true, true});
    CHECK(keptWithin(2) == std::vector{false, true, true});
    CHECK(keptWithin(0) == std::vector{false, false, true});
}
TEST_CASE_FIXTURE(Studio, "a page waits for what its first frame lacks, but not for what comes up later") {
    SampleFolder samples;
    Pictures own(samples.folder);
    // With this off, getSoon() comes back before the pixels are there and the worker brings them
    // later.
    own.atOnce = false;
    paint(samples, "ground", Block::RED);
    paint(samples, "walker", Block::RED);
    const Picture& ground = own.getSoon("ground");
    own.openPage();
    // Called for its effect: asking for a picture that isn't there yet, just after openPage(), is
    // what makes the page wait.
    own.isLate(ground);
    own.pass(0.1);
    CHECK(own.pageWaits());
    // Steps at least once, then until the worker has nothing left to hand over.
    do
        own.step();
    while (own.preparing());
    CHECK_FALSE(own.isLate(ground));
    // This one is late too, but it is asked for only after the page had all it needed, so the page
    // doesn't wait again.
    CHECK(own.isLate(own.getSoon("walker")));
    CHECK_FALSE(own.pageWaits());
}
TEST_CASE_FIXTURE(Studio, "the interface doesn't wait for a picture that may be late, and gets it all the same") {
    SampleFolder samples;
    Pictures own(samples.folder);
    own.atOnce = false;
    paint(samples, "icon", Block::RED);
    const Picture& icon = own.getSoon("icon");
    // The size is right before the pixels have come, so a layout can already count on it.
    CHECK(icon.width() == Image::fromFile(samples.folder + "/icon.png").width);
    CHECK(&own.getSoon("none") == &own.missing());

    Painter painter(renderer);
    const auto painted = [&] {
        window.begin();
        painter.begin({});
        painter.quad(icon, {{-99, -99}, {99, -99}, {99, 99}, {-99, 99}}, {{0, 1}, {1, 1}, {1, 0}, {0, 0}}, Colour{});
        painter.end();
        seen = window.picture();
        return at({45, 80});
    };
    // The second round begins with the picture released by the tidy() and pass(2) at the end of
    // the first, and has to go the same way.
    for (const char* when : {"at first", "after it gave its memory back"}) {
        INFO(std::string(when));
        own.openPage();
        // Painting doesn't stop for the picture; it leaves the place black and makes the page
        // wait.
        CHECK(alike(painted(), {0, 0, 0}));
        CHECK(own.pageWaits());
        own.pass(0.5);
        CHECK(own.pageWaits());
        // 0.5 and 0.6 make 1.1 since the page was opened, and by then it gives up, though the
        // picture still hasn't been taken in.
        own.pass(0.6);
        CHECK(!own.pageWaits());  // it doesn't wait for ever
        do
            own.step();
        while (own.preparing());
        CHECK(alike(painted(), Block::RED));
        own.tidy();
        own.pass(2);
    }
}
