#include "game/core/ItemManager.h"
#include "engine/base/Fault.h"
#include "engine/widgets/Font.h"
#include "engine/widgets/TextLayout.h"
#include "game/core/GameEvents.h"
#include "game/core/GameTables.h"
#include "game/core/MD5Code.h"
#include "game/core/PlayerUtils.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>

namespace {
struct Shop : GameFixture {
    std::string story;
    ItemManager& items = ItemManager::current();
    void onCount(ItemCountChangeEvent& e) {
        story += textOf("{}:{}{}{}={} ", e.itemId, e.nums, e.isConsume ? " used" : "", e.needSendLog ? "" : " quietly", items.count(e.itemId));
    }
    void onLevel(ItemUpgradeEvent& e) { story += textOf("{} at {} ", e.itemId, items.level(e.itemId)); }
    Shop() {
        GameEventDispatcher::addListener(this, &Shop::onCount);
        GameEventDispatcher::addListener(this, &Shop::onLevel);
    }
};
}  // namespace

TEST_CASE_FIXTURE(Shop, "each change is told with the new count, and nobody spends what isn't there") {
    CHECK(items.count(ItemID::Coin) == 0);
    CHECK(items.level(ItemID::Coin) == 1);
    items.AddItem(ItemID::Coin, 100);
    CHECK(items.UseItem(ItemID::Coin, 30));
    CHECK(!items.UseItem(ItemID::Coin, 71));
    CHECK_THROWS_AS(items.UseItem(ItemID::Coin, -5), Fault);
    CHECK(items.UseItemWithoutLog(ItemID::Coin, 10));
    items.SetItemCount(ItemID::Coin, 5);
    items.AddItem(ItemID::Coin, 2147483647);
    CHECK(story == "2:100=100 2:-30 used=70 2:-10 used quietly=60 2:-55 used=5 2:2147483647=2147483647 ");
}
TEST_CASE_FIXTURE(Shop, "levels are raised to what is wanted, and told each time") {
    items.UpgradeItem(100, 2);
    items.UpgradeItemTo(100, 5);
    items.UpgradeItemTo(100, 5);
    CHECK(story == "100 at 3 100 at 5 100 at 5 ");
    const Item copy = items.CloneItem(100, 0, 1);
    CHECK(copy.Count() == 1);
    CHECK(copy.Level() == 0);
    CHECK(copy.name == items.GetItem(100).name);
    CHECK(items.level(100) == 5);
}
TEST_CASE_FIXTURE(Shop, "what no table knows can't be owned") {
    items.AddItem(9999, 1);
    items.UpgradeItem(9999, 1);
    CHECK(!items.UseItem(9999, 1));
    CHECK(items.GetItem(9999).name == "物品名称");
    CHECK(items.level(9999) == -1);
    CHECK(story == "");
    CHECK(log.lines
          == std::vector<std::string>{"Don't have item with id :9999", "Don't have item with id :9999", "items.xml中没有配置该物品信息--9999"});
}
TEST_CASE_FIXTURE(Shop, "a newer table changes names, not what is owned") {
    items.AddItem(ItemID::Coin, 70);
    Item& coin = items.GetItem(ItemID::Coin);
    tableText(
        "items",
        "<ArrayOfItem><Item><itemId>2</itemId><name>银币</name><tag>coin</tag></Item><Item><itemId>5000</itemId><tag>new</tag></Item></ArrayOfItem>");
    CHECK(coin.name == "银币");
    CHECK(coin.Count() == 70);
    CHECK(items.getItems().size() == 2);
    CHECK(items.getItemsByTag("role").empty());
    items.AddItem(5000, 1);
    items.AddItem(ItemID::Diamond, 1);  // the new table lacks it
    CHECK(items.GetItemDataString() == "2_70_1,5000_1_1,");
}
TEST_CASE("counts and levels come back with the next start") {
    const TestFolder folder;
    Hearing log;
    Random random(1);
    Files files({"content", "", folder.path});
    for (const int start : {0, 1}) {
        Preferences preferences(folder.path + "/save");
        GameTables tables;
        GameEventDispatcher events;
        SavedValues saved;
        ItemManager items;
        CHECK(items.count(31) == start);
        CHECK(items.level(31) == 1 + 3 * start);
        items.AddItem(31, 1);
        items.UpgradeItem(31, 3);
    }
}
// Such a save once kept every battle at its loading bar.
TEST_CASE_FIXTURE(Shop, "a hero's level is at least 1, whatever the save or a server says") {
    for (const char* level : {"0", "-7", "nan", "99999999999999999999"}) {
        CAPTURE(level);
        PlayerUtils::Save("itemLevel100", MD5Code::Encode(level));
        items.parserItems();
        CHECK(items.level(100) == 1);
    }
    items.UpgradeItem(100, -3);
    CHECK(items.level(100) == 1);
}

TEST_CASE_FIXTURE(Shop, "lists of rewards are read entry by entry") {
    using enum ItemStack::Ids;
    struct Case {
        const char *text, *read;
        int complaints;
        ItemStack::Ids ids = Known;
    };
    const Case cases[] = {
        {"2_100,1040_5", "2x100 1040x5 ", 0},
        {"-1_1_1,2_3_50", "2x3/50 ", 1},
        {"-1_1_1,2_3_50", "-1x1/1 2x3/50 ", 0, OrFragment},
        {"987654_1,2_1", "2x1 ", 1},
        {"987654_1,2_1", "2x1 ", 1, OrFragment},
        {"987654_1,-1_1", "987654x1 -1x1 ", 0, Any},
        {"", "", 0},
        {"2_100,", "2x100 ", 0},
        {"2_100,x_5,1_", "2x100 ", 2},
        {"2_-100,1_0,3", "", 3},
        {"2_1_2_3", "", 1},
        {"99999999999_1", "", 1},
    };
    for (const Case& c : cases) {
        CAPTURE(c.text);
        log.lines.clear();
        std::string read;
        for (const ItemStack& stack : itemStacksOf(c.text, "test", c.ids))
            read += textOf("{}x{}{} ", stack.itemId, stack.count, stack.level ? "/" + std::to_string(stack.level) : "");
        CHECK(read == c.read);
        CHECK(int(log.lines.size()) == c.complaints);
    }
}
TEST_CASE_FIXTURE(Shop, "no text tears the name of an item apart") {
    Font font{"/nowhere/none.ttf"};
    TextLayout layout;
    layout.set("一" + items.GetItem(ItemID::Coin).name + "二", {.size = 10, .box = {17, 0}});  // has room for two characters
    CHECK(layout.lines() == 3);
}
