#include "engine/app/Input.h"
#include "engine/data/Json.h"
#include "engine/scene/Node.h"
#include "engine/widgets/InputField.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/TextureWidget.h"
#include "game/activities/centre/ExchangeUI.h"
#include "game/activities/centre/LotteryUI.h"
#include "game/activities/channel/ActivityButtonsMain.h"
#include "game/activities/ranks/RankUI.h"
#include "game/activities/ranks/RankUIV2.h"
#include "game/activities/ranks/UpdateNicknameUI.h"
#include "game/activities/rules/Lottery.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemID.h"
#include "game/core/ItemManager.h"
#include "game/core/PendingRewards.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/RankManager.h"
#include "game/sdk/TarnellSDK.h"
#include "game/ui/Depth.h"
#include "tests/game/activities/ActivityFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(ActivityFixture, "a roll of the wheel stops at the first running sum that reaches it") {
    const std::vector<float> odds = Lottery().odds();
    const int cases[][2] = {{0, 0}, {16, 0}, {17, 1}, {21, 1}, {22, 2}, {92, 10}, {93, 11}, {99, 11}};
    for (const auto& [roll, slot] : cases)
        CHECK(Lottery::slotOf(roll, odds) == slot);
    CHECK(Lottery::slotOf(99, std::vector<float>(12, 1)) == 0);
    CHECK(Lottery().oddsText() == "金币32%，道具32%，符石31%，钻石5%");  // the first slot has one roll more, the last one less
}

TEST_CASE_FIXTURE(ActivityFixture, "the needle stops on the slot that is granted, for every slot") {
    for (int slot = 0; slot < Lottery::SLOTS; ++slot) {
        CAPTURE(slot);
        Json odds = Json::list();
        for (int i = 0; i < Lottery::SLOTS; ++i)
            odds.add(i == slot ? 200 : i == 0 ? -1 : 0);
        services.server.apply(Json::object().with("status", 1).with("probability", odds).write());
        const LotteryItem prize = Lottery().prizes().at(std::size_t(slot));
        give(prize.itemId, 0);
        give(ItemID::Lottery, 2);
        LotteryUI::open();
        press("btnStart");
        press("btnStart");
        back();
        CHECK(owned(prize.itemId) == 0);
        seconds(7);
        CHECK(int(360 - part("needle").localDegrees().z) / 30 == slot);
        CHECK(owned(prize.itemId) == prize.nums);
        CHECK(owned(ItemID::Lottery) == 1);
        back();
    }
}

TEST_CASE_FIXTURE(ActivityFixture, "a spin that is paid is not lost when the game ends, and one that cannot be paid does not start") {
    table("lottery", "LotteryItem", std::vector<std::string>(12, "<itemId>3</itemId><nums>7</nums><rate>10</rate>"));
    settings.set("payments=refuse");
    give(ItemID::Coin, 2500);
    for (int spin = 0; spin < 2; ++spin) {
        LotteryUI::open()->OnStart();
        LotteryUI::close();
        PendingRewards::collectAll();
        CHECK(owned(ItemID::Shield) == 7);
        CHECK(owned(ItemID::Coin) == 500);
    }
}

TEST_CASE_FIXTURE(ActivityFixture, "the wheel offers VIP once each time it is opened, also to a player whose payment is refused") {
    settings.set("payments=refuse");
    for (int visit = 0; visit < 2; ++visit) {
        LotteryUI::open();
        press("btnVip");
        give(ItemID::Lottery, visit + 1);  // which refreshes the screen
        frames(2);
        CHECK(text("vipLabel") == "");
        back();
    }
}

TEST_CASE_FIXTURE(ActivityFixture, "fragments buy an item as often as they last, and a weapon once") {
    table("exchange_config", "ExchangeItem", {"<itemId>1044</itemId><rewardItemId>1108</rewardItemId><amount>20</amount>"});
    give(1044, 45);
    ExchangeUI::open();
    press("btnExchange");
    CHECK(text("labProgress") == "25/20");
    CHECK(text("btnExchange") == "已拥有");
    press("btnExchange");
    CHECK(owned(1108) == 1);

    table("exchange_config", "ExchangeItem", {"<itemId>1044</itemId><rewardItemId>3</rewardItemId><amount>25</amount>"});
    press("btnExchange");
    press("btnExchange");
    CHECK(told("数量不足"));
    CHECK(owned(ItemID::Shield) == 1);
    CHECK(owned(1044) == 0);
}

TEST_CASE_FIXTURE(ActivityFixture, "a row that names no reward takes no fragments") {
    table("exchange_config", "ExchangeItem",
          {"<itemId>1044</itemId><amount>20</amount>", "<itemId>1044</itemId><rewardItemId>3</rewardItemId><amount>25</amount>"});
    ExchangeUI::open();
    CHECK(text("labProgress") == "0/25");
}

TEST_CASE_FIXTURE(ActivityFixture, "fragments that can still call a pet are exchanged only after a question") {
    constexpr int PET = 32, FRAGMENT = 1047;
    table("exchange_config", "ExchangeItem", {"<itemId>1047</itemId><rewardItemId>3</rewardItemId><amount>30</amount>"});
    give(FRAGMENT, 30);
    ExchangeUI::open();
    CHECK(text("labNeed") == "留着召唤" + ItemManager::instance->GetItem(PET).name);
    press("btnExchange");
    press("btnCancel");
    CHECK(owned(FRAGMENT) == 30);
    press("btnExchange");
    press("btnConfirm");
    CHECK(owned(FRAGMENT) == 0);
    CHECK(owned(ItemID::Shield) == 1);
    give(PET, 1);
    give(FRAGMENT, 30);
    press("btnExchange");
    CHECK(text("labNeed") == "");
    CHECK(owned(ItemID::Shield) == 2);
}

TEST_CASE_FIXTURE(ActivityFixture, "the rank list asks for a nickname once, then shows the player among the others") {
    RankManager::instance->HandlePlayerScoreOnGameOver(999'999);
    RankUIV2::Show("", {}, Depth::Dialog);
    press("input");
    part("input").component<InputField>()->setText("管理员");
    input.pushKey(Key::Enter, true);
    seconds(1);
    REQUIRE(top() == UpdateNicknameUI::Name);  // the service refuses that name
    part("input").component<InputField>()->setText("小旋风");
    press("btnConfirm");
    seconds(1.5);
    REQUIRE(top() == RankUIV2::Name);
    CHECK(text("rankLabel") == "1");
    CHECK(part("row0").child("labName")->component<Label>()->text() == "小旋风");

    back();
    RankUI::open();
    seconds(1);
    CHECK(text("scoreLabel") == "999999");
    back();
    CHECK(top() == "");
}

TEST_CASE_FIXTURE(ActivityFixture, "the channel's button is its only entry, a list of several, or hidden") {
    const Ref<Node> buttons = scene.templates.copy("screens/activities/parts/channel_buttons", scene.stage.root());
    ActivityButtonsMain& main = *ActivityButtonsMain::instance;
    const auto icon = [&] {
        main.RefreshButtons();
        return buttons->child("home")->active() ? buttons->child("home/imgTexture")->component<TextureWidget>()->picture() : "hidden";
    };
    CHECK(icon() == "hidden");
    GameDataManager::setCurrentChannel(GameChannel::PALLOR);
    CHECK(icon() == "Texture/ChannelIcon/ChannelIcon_Pallor");
    main.OnClick();
    CHECK(buttons->child("ButtonListObj")->active());
    PlayerUtils::Save("HasLogin", 1);
    CHECK(icon() == "Texture/ChannelIcon/reward");
    serverSays(R"("channelRewards":0)");
    CHECK(icon() == "hidden");
}

// The very first opening asks for a nickname, and once left an empty page behind.
TEST_CASE_FIXTURE(ActivityFixture, "without a network the rank list says that it has nothing to show") {
    settings.set("network=off");
    RankUIV2::Show("", {}, Depth::Dialog);
    press("btnConfirm");
    back();  // the notice about the network
    seconds(2);
    REQUIRE(top() == RankUIV2::Name);
    CHECK(part("noRanks").shown());
}
TEST_CASE_FIXTURE(ActivityFixture, "without services no list asks for a name, and the older one says the same") {
    settings.set("service=off");
    TarnellSDK::instance->initSDK();
    RankUI::open();
    seconds(2);
    REQUIRE(top() == RankUI::Name);
    CHECK(part("noRanks").shown());
}
