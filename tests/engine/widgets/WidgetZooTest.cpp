/*
 * Plays through a sample screen with real content and fails on any logged error. It first touches
 * and scrolls until everything has warmed up, then counts the allocations of 30 moves.
 */
#include "engine/data/Files.h"
#include "engine/widgets/Skeleton2D.h"
#include "tests/engine/widgets/TouchFixture.h"
#include <doctest/doctest.h>

extern long allocations;

TEST_CASE_FIXTURE(TouchFixture, "a screen with one of each widget moves and answers without a mistake or an allocation") {
    struct Listener : LogListener {
        std::string heard;
        void logged(LogLevel level, const std::string& text) override {
            if (level >= LogLevel::Error)
                heard += text + "\n";
        }
    } listener;
    log.listeners.push_back(&listener);
    log.least = LogLevel::Nothing;
    Files files({"content", "/nowhere", "/nowhere"});
    Skeletons skeletons;
    Node& zoo = *templates.copy("screens/samples/widget_zoo", canvas.root());
    CHECK(templates.errors.empty());
    CHECK(zoo.child("window/figure")->component<Skeleton2D>()->duration("daiji") == 2);
    tap({0, 188});  // the text field is being written in
    drag({0, -100}, {0, 200}, 10);
    up({0, 200});
    frames(90);
    // Leaves the finger down, so the moves that are counted belong to a drag already under way.
    drag({0, -100}, {0, -60}, 5);
    const long before = allocations;
    for (int i = 0; i < 30; ++i)
        move({0, float(i)});
    CHECK(allocations == before);
    CHECK(listener.heard == "");
    // The listener is a local and dies before the log, which must not keep a pointer to it.
    log.listeners.clear();
}
