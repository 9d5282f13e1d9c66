#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/level_map/ModelLevelPosition.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/older/helpers/AlertItem.h"
#include "game/older/helpers/UICostItemsDictionary.h"
#include "game/older/helpers/UtilsDfriftingWord.h"
#include "game/older/heroes/UISlotMachine.h"
#include "game/older/heroes/UIUpdateHero.h"
#include "game/older/heroes/UIUpdateRoleProperty.h"
#include "game/older/levels/BasicLevelItemUI.h"
#include "game/older/levels/LevelLayoutUI.h"
#include "game/older/levels/LevelListUI.h"
#include "game/title/SelectModePanel.h"
#include "tests/game/older/OlderFixture.h"
#include <doctest/doctest.h>

using doctest::Approx;

namespace {
struct Helpers : OlderFixture {
    Node& show(const char* inside) {
        layout("Helper", textOf("<node name='Helper'> {} </node>", inside));
        return *scene.templates.copy("screens/Helper", canvas.root());
    }
};
}  // namespace

// The stone once took the finger's canvas units for world units, and flew 640 times too far.
TEST_CASE_FIXTURE(Helpers, "the layout tool drags a stone without scrolling, and scrolls the ground within its length") {
    Node& tool = LevelLayoutUI::open()->node();
    frames(2);
    const auto scrolled = [&] { return tool.below("ground")->localPosition().y; };
    drag({0, -450}, {-100, -500});
    const Vec2 place = tool.component<ModelLevelPosition>()->levelNodesPos[0];
    CHECK(place.x == Approx(-100).epsilon(0.02));
    CHECK(place.y == Approx(140).epsilon(0.02));
    CHECK(scrolled() == 0);
    for (const auto& [way, rest] : {std::pair(-400.0f, -400), {-1000.0f, -1280}, {1000.0f, -280}, {1000.0f, 0}}) {
        drag({340, -way / 2}, {340, way / 2});
        CHECK(std::abs(scrolled() - float(rest)) < 2);
    }
}
TEST_CASE_FIXTURE(Helpers, "the level list leads to the map") {
    LevelListUI::open();
    seconds(0.2);
    tap("LevelListPanel");
    frames(2);
    CHECK(shown() == "Game_LevelPanel");
}
TEST_CASE_FIXTURE(Helpers, "a list entry comes from the right, and leaves to the side that it is told") {
    Node& entry = show("<Sprite/> <DailyLevelItemUI/> <NimSlideAnima2 horizon='true' startSpeed='2400'/>");
    BasicLevelItemUI& item = *entry.component<BasicLevelItemUI>();
    item.BindLevel(1);
    for (const bool left : {true, false}) {
        CHECK(item.ShowAnima(true, 0, false, true));
        seconds(2);
        CHECK(entry.localPosition().x == 0);
        item.ShowAnima(false, 0, left, false);
        seconds(2);
        CHECK(entry.localPosition().x == (left ? -600 : 600));
    }
}
TEST_CASE_FIXTURE(Helpers, "words drift one at a time, and a key that waits is not taken twice") {
    Node& words = show("");
    OlderMenus::get();
    for (const char* key : {"0", "1", "1", "2"})
        UtilsDfriftingWord::self->pushLabel(key, *scene.templates.copy("screens/older/parts/drift_words", words, false)->component<Label>());
    seconds(0.5);
    for (const int left : {3, 2, 1, 0}) {
        CHECK(words.children().count() == left);
        int drifting = 0;
        for (const Node& word : words.children())
            drifting += word.active();
        CHECK(drifting == min(left, 1));
        seconds(2);
    }
}
TEST_CASE_FIXTURE(Helpers, "the words of an upgrade take the place of those of the one before") {
    ui.setHeroDiamonts(1000);
    UIUpdateHero::Show();
    frames(2);
    press("btnLevel");
    std::string words;
    for (const char* attack : {"攻击:500", "攻击:800"}) {
        press("btnOne");
        words.clear();
        UIUpdateRoleProperty::instance->node().eachBelow<Label>([&](Label& label) { words += label.text() + " "; });
        CHECK(words.find(attack) != words.npos);
    }
    CHECK(words.find("攻击:500") == words.npos);
}
TEST_CASE_FIXTURE(Helpers, "the reel stops with the drawn skill in the middle, and hides") {
    Node& window = show(R"(<node name="reel"> <UISlotMachine/> <node name="icon0" at="0 116"> <Sprite/> </node>
        <node name="icon1"> <Sprite/> </node> <node name="icon2" at="0 -116"> <Sprite/> </node> </node>)");
    UISlotMachine& reel = *UISlotMachine::self;
    reel.setEnable(true);
    reel.Reset();
    reel.setTargetName("skillall2");
    seconds(3);
    CHECK(!window.active());
    CHECK(window.below("icon1")->component<Sprite>()->picture() == "skillall2");
    CHECK(window.below("icon1")->localPosition().y == 0);
}
TEST_CASE_FIXTURE(Helpers, "a node is narrowed only on a screen that is more slender than the canvas") {
    for (const auto& [height, scale] : {std::pair(1280, 1.0f), {1500, 0.9f}}) {
        screen.resize(720, height);
        Node& node = show("<UIScaleSet/>");
        frames(2);
        CHECK(node.localScale().x == scale);
        CHECK(node.localScale().y == 1);
    }
}
TEST_CASE_FIXTURE(Helpers, "a tip by its older name rises, and is gone after 1.8 seconds") {
    Node& place = show("<node name='tip'> <Label/> <AlertItem/> </node>");
    place.child("tip")->component<AlertItem>()->showTip("好");
    frames();
    CHECK(place.child("tip")->component<Label>()->text() == "好");
    seconds(2);
    CHECK(!place.child("tip"));
}
TEST_CASE_FIXTURE(Helpers, "a developer's scene says what it shows, and closes the title") {
    SelectModePanel::open();
    struct : LogListener {
        int shown = 0;
        void logged(LogLevel, const std::string& text) override { shown += text == "Helper 显示"; }
    } heard;
    log.logging.listeners.push_back(&heard);
    show("<LogOnEnab/> <tests/>");
    frames(2);
    log.logging.listeners.pop_back();
    CHECK(heard.shown == 1);
    CHECK(!SelectModePanel::isOpen());
}
TEST_CASE_FIXTURE(Helpers, "what was spent is counted by item") {
    UICostItemsDictionary spent;
    Item shield = ItemManager::instance->CloneItem(ItemID::Shield, 7);
    for (int i = 0; i < 2; ++i)
        spent.CostItem(shield);
    REQUIRE(spent.CostItemList.size() == 1);
    CHECK(spent.CostItemList.at(ItemID::Shield).Count() == 2);
}
