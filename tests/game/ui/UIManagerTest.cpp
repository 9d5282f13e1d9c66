#include "engine/base/Fault.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Widget.h"
#include "game/core/PlayerUtils.h"
#include "game/ui/GameScreen.h"
#include "game/ui/UIAlertItem.h"
#include "game/ui/animations/NimSlideAnima.h"
#include "tests/engine/ExpectedFaults.h"
#include "tests/game/PanelFixture.h"
#include <doctest/doctest.h>

// A screen that logs its callbacks, and calls `closing` when it is closed.
struct DeskUI : Component {
    static inline std::string story;
    static inline void (*closing)() = nullptr;
    void tell(const char* what) { story += node().name + "." + what + " "; }
    void OnClose() {
        tell("close");
        if (closing)
            closing();
    }
    void created() override { tell("created"); }
    void enabled() override { tell("enabled"); }
    void started() override { tell("started"); }
    void disabled() override { tell("disabled"); }
    void removed() override { tell("removed"); }
    static void describe(Description<DeskUI>& d);
};
void DeskUI::describe(Description<DeskUI>& d) { d.message("OnClose", &DeskUI::OnClose); }

// Two plain panels with a button each, and one that slides in and out.
struct Desks : PanelFixture {
    Desks() {
        DeskUI::story.clear();
        DeskUI::closing = nullptr;
        for (const char* name : {"One", "Two"})
            layout(name, "<node name='" + std::string(name) + "'><PanelRoot/><DeskUI/><node name='btn" + name
                             + "'><Button size='200 90' click='DeskUI.OnClose'/></node></node>");
        layout("Slider", "<node name='Slider' at='5 6'><PanelRoot/><DeskUI/><NimSlideAnima startPos='0 -300' endPos='0 0' startSpeed='30'/>"
                         "<node name='btnSlider'><Button size='200 90' click='DeskUI.OnClose'/></node></node>");
    }
    std::string told() { return std::exchange(DeskUI::story, ""); }
    float depth(const char* name) { return -panels.GetPanel(name)->localPosition().z; }
};

// A screen that shows a saved fact. A careless one saves while it does so.
struct PurseUI : GameScreen<PurseUI> {
    static constexpr const char* Name = "PurseUI";
    int coins = -1, refreshed = 0;
    bool careless = false;
    void refresh() override {
        coins = PlayerUtils::GetInt("coins of the test");
        ++refreshed;
        if (careless)
            PlayerUtils::Save("looks at the test's purse", refreshed);
    }
    static void describe(Description<PurseUI>& d);
};
void PurseUI::describe(Description<PurseUI>& d) { d.plain(); }

struct PurseOnDesk : Desks {
    PurseOnDesk() { layout("PurseUI", "<node name='PurseUI'><PanelRoot/><PurseUI/></node>"); }
};
TEST_CASE_FIXTURE(PurseOnDesk, "a screen follows the saved game, also under another one, and rests while nothing changes") {
    PlayerUtils::Save("coins of the test", 5);
    const PurseUI& purse = *PurseUI::open();
    CHECK(purse.coins == 5);
    frames();
    panels.ShowPanel("One", 1234);
    PlayerUtils::Save("coins of the test", 7);
    frames(1);
    CHECK(purse.coins == 7);
    const int before = purse.refreshed;
    frames(9);
    CHECK(purse.refreshed == before);
}
TEST_CASE_FIXTURE(PurseOnDesk, "a screen that saves something while it refreshes is a fault, and doesn't refresh for ever") {
    PurseUI& purse = *PurseUI::open();
    frames();
    purse.careless = true;
    const ExpectedFaults expected(1);
    PlayerUtils::Save("coins of the test", 7);
    frames(9);
    CHECK(purse.coins == 7);
}

TEST_CASE_FIXTURE(Desks, "a panel runs inside the call that shows it, is kept when hidden, and made anew when destroyed") {
    panels.ShowPanel("One", 1234);
    CHECK(told() == "One.created One.enabled ");
    CHECK(panels.GetTopPanelZ() == 1234);
    frames();
    CHECK(told() == "One.started ");
    panels.HidePanel("One");
    panels.ShowPanel("One", 50);
    CHECK(told() == "One.disabled One.enabled ");
    CHECK(depth("One") == 50);
    panels.HidePanel("One", true);
    CHECK(!panels.GetPanel("One"));
    CHECK(panels.GetTopPanelZ() == 0);
    panels.ShowPanel("One");
    CHECK(told() == "One.disabled One.removed One.created One.enabled ");
}
TEST_CASE_FIXTURE(Desks, "a panel that destroys itself may open itself anew in the same click, and the new one stays") {
    panels.ShowPanel("One");
    DeskUI::closing = [] {
        DeskUI::closing = nullptr;
        UIManager::instance->HidePanel("One", true);
        UIManager::instance->ShowPanel("One", 300);
    };
    tap("btnOne");
    CHECK(told() == "One.created One.enabled One.started One.close One.disabled One.removed One.created One.enabled One.started ");
    CHECK(shown() == "One");
    CHECK(depth("One") == 300);
    seconds(0.5);  // or it would be the second half of a double tap
    tap("btnOne");
    CHECK(told() == "One.close ");
}
TEST_CASE_FIXTURE(Desks, "the back key closes the nearest panel that is really there") {
    panels.ShowPanel("One", 100);
    panels.ShowPanel("Two", 200);
    told();
    back();
    CHECK(told() == "One.started Two.started Two.close ");
    SUBCASE("one that was hidden below the top leaves it there") {
        panels.HidePanel("One");
        back();
        CHECK(told() == "One.disabled Two.close ");
    }
    SUBCASE("one that switched itself off without telling is passed over") {
        panels.GetPanel("Two")->setActive(false);
        back();
        CHECK(told() == "Two.disabled One.close ");
        panels.ShowPanel("Two", 200);
        back();
        CHECK(told() == "Two.enabled Two.close ");
    }
    SUBCASE("one shown again keeps its place") {
        panels.ShowPanel("One", 300);
        back();
        CHECK(told() == "Two.close ");
    }
    SUBCASE("no panel, no answer") {
        panels.HidePanel("One", true);
        panels.HidePanel("Two", true);
        back();
        CHECK(told() == "One.disabled One.removed Two.disabled Two.removed ");
    }
}
TEST_CASE_FIXTURE(Desks, "of two panels at one depth the one shown last is in front, also when it was made first") {
    panels.ShowPanel("One", 100);
    panels.HidePanel("One");
    panels.ShowPanel("Two", 100);
    panels.ShowPanel("One", 100);
    CHECK(shown() == "Two One");
    tap("btnOne");
}
TEST_CASE_FIXTURE(Desks, "no finger falls through a panel, but through a display over the run") {
    panels.ShowPanel("One", 100);
    layout("Cover", "<node name='Cover'><PanelRoot/></node>");
    layout("Display", "<node name='Display'><PanelRoot open='true'/><node name='far' at='0 500'><Button size='90 90'/></node></node>");
    panels.ShowPanel("Display", 200);
    tap("btnOne");
    CHECK(told().ends_with("One.close "));
    panels.ShowPanel("Cover", 150);
    input.pushDown(0, screen.toPixel({0, 0}));
    frames(2);
    input.pushUp(0, screen.toPixel({0, 0}));
    frames(2);
    CHECK(told() == "");
    CHECK(shown() == "One Cover Display");
}
TEST_CASE_FIXTURE(Desks, "a panel that comes by itself takes no taps at first") {
    panels.ShowPanel("One", 10);
    frames();
    DeskUI::closing = [] { UIManager::instance->ShowPanel("Two", 20); };
    bool asked = false;
    SUBCASE("it comes by itself") { DeskUI::closing(); }
    SUBCASE("nothing lies below it, as after a run") {
        panels.HidePanel("One");
        DeskUI::closing();
    }
    SUBCASE("he has just tapped, but on nothing that opens a panel") {
        layout("Fight", "<node name='Fight'><PanelRoot/><node name='target' at='0 -300'><Button size='200 90' quick='true'/></node>"
                        "<node name='ground' at='0 300'><TouchArea size='200 90'/></node></node>");
        panels.ShowPanel("Fight", 15);
        seconds(0.5);
        tap("target");
        tap("ground");
        DeskUI::closing();
    }
    SUBCASE("it comes over the one that the player has asked for") {
        DeskUI::closing = [] {
            UIManager::instance->ShowPanel("Slider", 15);
            UIManager::instance->ShowPanel("Two", 20);
        };
        back();
    }
    SUBCASE("the player has asked for it") {
        asked = true;
        back();
    }
    SUBCASE("it takes a moment after he has asked for it") {
        asked = true;
        const auto opens = std::exchange(DeskUI::closing, [] {});
        back();
        opens();
    }
    frames();
    told();
    tap("btnTwo");
    CHECK(told() == (asked ? "Two.close " : ""));
    seconds(0.5);
    tap("btnTwo");
    CHECK(told() == "Two.close ");
}

// The map comes seconds after the tap that leads there.
TEST_CASE_FIXTURE(Desks, "who waits for the next scene without tapping meanwhile can tap as soon as he sees it") {
    bool waits = true;
    SUBCASE("he waits") {}
    SUBCASE("he taps") { waits = false; }
    panels.ShowPanel("One", 10);
    DeskUI::closing = [] { UIManager::instance->HidePanel("One"); };
    frames();
    tap("btnOne");
    seconds(1);
    if (!waits)
        drag({0, 0}, {0, 0});
    panels.ShowPanel("Two", 20);
    seconds(0.25);
    told();
    tap("btnTwo");
    CHECK(told() == (waits ? "Two.close " : ""));
}
TEST_CASE_FIXTURE(Desks, "a panel with an animation on its root plays it, and answers nobody while it leaves") {
    panels.ShowPanel("Slider", 400);
    CHECK(panels.GetPanel("Slider")->localPosition() == Vec3{0, -300, 0});  // the slide owns the place
    seconds(0.5);
    CHECK(panels.GetPanel("Slider")->localPosition().y == 0);
    tap("btnSlider");
    told();
    panels.HidePanel("Slider");
    CHECK(told() == "");
    CHECK(!panels.IsShown("Slider"));
    CHECK(!fingers.under({0, 0}));
    panels.HidePanel("Slider");  // a second tap doesn't start it again
    seconds(0.5);
    CHECK(told() == "Slider.disabled ");
    panels.ShowPanel("Slider");
    seconds(0.5);
    tap("btnSlider");
    CHECK(told() == "Slider.enabled Slider.close ");
}
// Hides itself as soon as it is created, like a screen that only has to exist.
struct ShyUI : Component {
    void created() override { UIManager::instance->HidePanel(node().name); }
    static void describe(Description<ShyUI>& d);
};
void ShyUI::describe(Description<ShyUI>& d) { d.plain(); }
TEST_CASE_FIXTURE(Desks, "a panel that hides itself while it is made is hidden, and opens the next time") {
    layout("Shy", "<node name='Shy'><ShyUI/></node>");
    panels.ShowPanel("Shy");
    CHECK(shown() == "");
    CHECK(!panels.IsShown("Shy"));
    panels.ShowPanel("Shy");
    CHECK(panels.IsShown("Shy"));
}
TEST_CASE_FIXTURE(Desks, "a panel made ahead runs nothing until it is shown, and is the one that is shown") {
    panels.Prepare("One");
    frames();
    CHECK(told() == "");
    const Ref<Node> ahead = canvas.root().child("One");
    panels.ShowPanel("One", 70);
    CHECK(panels.GetPanel("One") == ahead);
    CHECK(told() == "One.created One.enabled ");
}

TEST_CASE_FIXTURE(Desks, "a screen placed in the scene is hidden and shown by its name, an animated one as a copy") {
    for (const std::string layout : {"One", "Slider"}) {
        CAPTURE(layout);
        const std::string name = "Placed" + layout;
        const Ref<Node> placed = scene.templates.copy("screens/" + layout, canvas.root(), true);
        placed->name = name;
        panels.HidePanel(name);
        CHECK(!panels.IsShown(name));
        panels.ShowPanel(name);
        CHECK(panels.IsShown(name));
        const bool copied = panels.GetPanel(name) != placed;
        CHECK(copied == (layout == "Slider"));
        CHECK(placed->active() == !copied);
    }
}

// --- Tips ---

TEST_CASE_FIXTURE(Desks, "a name without a layout shows neither a screen nor a tip") {
    panels.ShowPanel("Nowhere", 100);
    seconds(0.5);
    CHECK(tips() == "");
    CHECK(!panels.GetTopPanel());
}
TEST_CASE_FIXTURE(Desks, "tips raised together follow one another, also while the game is paused and its scene changes") {
    scene.stage.timeScale = 0;
    Tips::show("金币不足");
    Tips::show("钻石不足");
    Node& place = newNode("Scene");
    std::vector<UIAlertItem*> items;
    canvas.root().eachBelow<UIAlertItem>([&](UIAlertItem& tip) { items.push_back(&tip); });
    REQUIRE(items.size() == 2);
    seconds(0.15);
    CHECK(!items[0]->begun());
    seconds(0.1);
    CHECK(items[0]->begun());
    CHECK(!items[1]->begun());
    place.destroy();
    seconds(1.5);
    CHECK(items[0]->node().localPosition().y == 250);
    CHECK(tips() == "金币不足;钻石不足;");
    seconds(2.5);
    CHECK(shown() == "");
    Tips::show("再来一次");  // by one of the two again
    frames();
    int count = 0;
    canvas.root().eachBelow<UIAlertItem>([&](UIAlertItem&) { ++count; });
    CHECK(count == 2);
}
// "复活失败" used to lie over the result, and to float on over the next run.
TEST_CASE_FIXTURE(Desks, "a tip about a panel leaves with it, or never appears, and others stay") {
    panels.ShowPanel("One", 100);
    panels.showAlertTipOf("One", "复活失败");
    Tips::show("金币不足");
    seconds(1);
    CHECK(tips() == "复活失败;金币不足;");
    panels.showAlertTipOf("One", "技能恢复中");
    panels.HidePanel("One");
    seconds(0.5);
    CHECK(tips() == "金币不足;");
    panels.ShowPanel("One", 100);
    seconds(0.5);
    CHECK(tips() == "金币不足;");
}
TEST_CASE_FIXTURE(Desks, "a tip of several lines gets the room that it needs") {
    Tips::show("金币 x200\n");
    Tips::show("水壶x20\n放大镜x20\n铁锹x20\n");
    seconds(2.5);
    std::vector<Ref<Widget>> backs;
    canvas.root().eachBelow<UIAlertItem>([&](UIAlertItem& tip) { backs.push_back(tip.node().child("body/back")->component<Widget>()); });
    REQUIRE(backs.size() == 2);
    REQUIRE(backs[1]->size.y > backs[0]->size.y);
    const auto height = [&](int tip) { return backs[tip]->node().parent()->localPosition().y; };
    CHECK(height(0) - backs[0]->size.y / 2 >= height(1) + backs[1]->size.y / 2);
}

TEST_CASE_FIXTURE(Desks, "a long list of gifts stands in two columns, and the next tip on the same label in one") {
    const auto heightOf = [&](const char* tip) {
        Tips::show(tip);
        seconds(1);
        const float height = canvas.root().componentBelow<UIAlertItem>()->node().child("body/back")->component<Widget>()->size.y;
        CHECK(tips().find("铁锹x2") != std::string::npos);
        seconds(4);
        return height;
    };
    const float four = heightOf("水壶x2\n放大镜x2\n铁锹x2\n金币 x2"),
                eight = heightOf("水壶x2\n放大镜x2\n铁锹x2\n金币 x2\n水壶x2\n放大镜x2\n铁锹x2\n金币 x2");
    CHECK(eight == doctest::Approx(four).epsilon(0.1));
    CHECK(heightOf("水壶x2\n铁锹x2") < four);
}

TEST_CASE_FIXTURE(Desks, "a list of gains leaves the middle of a page that opens below it, a short tip stays") {
    struct Case {
        const char* tip;
        bool leaves;
    };
    for (const auto& [tip, leaves] : {Case{"水壶x2\n放大镜x2\n铁锹x2\n金币 x2", true}, Case{"金币不足", false}}) {
        CAPTURE(tip);
        Tips::show(tip);
        panels.ShowPanel("One", 100);
        seconds(2.5);
        const Node& body = *canvas.root().componentBelow<UIAlertItem>()->node().child("body");
        CHECK((body.localPosition().y > 150) == leaves);
        panels.HidePanel("One", true);
        seconds(4);
    }
}

// It used to finish the previous tip's exit, and came flying across the screen from there.
TEST_CASE_FIXTURE(Desks, "a tip that is used again starts at its own place") {
    Tips::show("金币不足");
    seconds(4);
    UIManager::instance->showAlertTipAt("再来一次", -500);
    seconds(0.3);
    CHECK(canvas.root().componentBelow<UIAlertItem>()->node().localPosition().y < -500);
}

// --- Changes ---

struct PageLog : Component {
    std::string story;
    void OnChange(const std::string& from, const std::string& to, const std::string&) { story += from + ">" + to + " "; }
    static void describe(Description<PageLog>& d);
};
void PageLog::describe(Description<PageLog>& d) { d.plain(); }

TEST_CASE_FIXTURE(Desks, "a burst of panel changes is told when it is over") {
    tableText("uiNamesMap", "<ArrayOfPanelItem><PanelItem><prefabName>One</prefabName><simpleName>first</simpleName></PanelItem>"
                            "<PanelItem><prefabName>Two</prefabName><simpleName>second</simpleName></PanelItem></ArrayOfPanelItem>");
    PageLog& log = *newNode("log").add<PageLog>();
    panels.mOnPageChangeEvt().add(&log, &PageLog::OnChange);
    panels.ShowPanel("One");
    CHECK(log.story == "");
    seconds(0.3);
    CHECK(log.story == ">first ");
    log.story.clear();
    SUBCASE("a panel that takes the place of one just hidden comes from it") {
        panels.HidePanel("One");
        seconds(0.2);
        panels.ShowPanel("Two");
        seconds(0.3);
        CHECK(log.story == "first>second ");
    }
    SUBCASE("later it comes from nowhere") {
        panels.HidePanel("One");
        seconds(0.4);
        panels.ShowPanel("Two");
        seconds(0.3);
        CHECK(log.story == ">second ");
    }
    SUBCASE("there and back counts only as where the player is") {
        panels.ShowPanel("Two");
        panels.HidePanel("One");
        panels.HidePanel("Two");
        panels.ShowPanel("One");
        seconds(0.3);
        CHECK(log.story == "second>first ");
    }
}

TEST_CASE_FIXTURE(Desks, "a message to a panel that isn't there, or has no component that answers it, is no fault") {
    panels.ShowPanel("One");
    for (const char* panel : {"One", "Two"})
        panels.CallPanelFunction(panel, "OnClos");
}

TEST_CASE_FIXTURE(Desks, "in custom mode a tip is a copy that is gone after 1.8 seconds") {
    layout("manager", "<node name='manager'><UIManager UseCustomTipAni='true' AlertTip='screens/kit/brief_tip'/></node>");
    panels.node().destroy();
    scene.stage.find("UIRoot")->child("AlertTip")->destroy();
    frames();
    scene.templates.copy("screens/manager", scene.stage.root());
    UIManager::instance->showAlertTip("好");
    seconds(1.4);
    const Ref<Node> tip = scene.stage.find("tip");
    CHECK(tip->localPosition() == UIAlertItem::TO);
    seconds(0.5);
    CHECK(!tip);
}
