#include "game/title/LoadingGame.h"
#include "engine/widgets/Toggle.h"
#include "tests/game/boot/MenuFixture.h"
#include <doctest/doctest.h>

struct Start : MenuFixture {
    Start() { scene.templates.load("screens/SelectModePanel", "<node name='SelectModePanel'> <PanelRoot/> </node>"); }
    void open() {
        LoadingGame::open()->onConsent = [this] { panels.ShowPanel("SelectModePanel"); };
    }
    void start() {
        open();
        pass(3);
    }
    bool seen(const char* name) { return panels.GetPanel(LoadingGame::Name)->below(name)->shown(); }
};

TEST_CASE_FIXTURE(Start, "a new player ticks the box and comes to the title; later only the start button is between") {
    open();
    pass(1.9);
    CHECK(seen("loadingRoot"));
    pass(1);
    CHECK_FALSE(seen("loadingRoot"));
    CHECK_FALSE(seen("firstPolicyRoot"));  // one question is enough
    CHECK(seen("policyTut"));

    tap("btnStart");
    CHECK(seen("policyTips"));
    tap("btnStart");  // again while it is said: that doesn't prolong it
    pass(2);
    CHECK_FALSE(seen("policyTips"));
    tap("btnStart");
    CHECK(seen("policyTips"));

    tap("toggle");
    CHECK_FALSE(seen("policyTut"));
    CHECK(shown() == "LoadingGame");  // the title waits for the button
    tap("btnStart");
    CHECK(panels.IsShown("SelectModePanel"));
    CHECK_FALSE(LoadingGame::instance);

    panels.HidePanel("SelectModePanel", true);
    start();
    CHECK_FALSE(seen("policyTut"));
    tap("btnStart");
    CHECK(panels.IsShown("SelectModePanel"));
}

TEST_CASE_FIXTURE(Start, "who takes the consent back is asked for it at the next start") {
    start();
    tap("toggle");
    tap("toggle");
    panels.HidePanel(LoadingGame::Name, true);
    start();
    CHECK(seen("policyTut"));
    CHECK_FALSE(panels.GetPanel(LoadingGame::Name)->below("toggle")->component<Toggle>()->value());
}

TEST_CASE_FIXTURE(Start, "the page that explains the agreements leads to the box, and is remembered") {
    start();
    panels.GetPanel(LoadingGame::Name)->below("firstPolicyRoot")->setActive(true);
    CHECK(LoadingGame::IsNewUser());
    tap("btnAgree");
    CHECK_FALSE(seen("firstPolicyRoot"));
    CHECK(seen("policyTut"));
    CHECK_FALSE(LoadingGame::IsNewUser());
}
