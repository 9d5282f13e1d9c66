#include "engine/data/Json.h"
#include "engine/draw/Image.h"
#include "engine/widgets/Button.h"
#include "game/activities/channel/UIChannelActivityItem.h"
#include "game/activities/channel/UIChannelActivityLuckyPanel.h"
#include "game/activities/channel/UIChannelActivityMainPanel.h"
#include "game/activities/promotion/PromotionDataVO.h"
#include "game/activities/promotion/PromotionManager.h"
#include "game/activities/rules/UIChannelActivityManager.h"
#include "game/boot/bridges/ActivitysInterface.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/PendingRewards.h"
#include "game/heroes/RolePropertyPanel.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/eggs/EggRewardUI.h"
#include "game/pets/rules/OpenEggData.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetRewardManager.h"
#include "game/sdk/WheelSpins.h"
#include "game/shop/rules/Goods.h"
#include "game/title/SelectModePanel.h"
#include "game/ui/kit/RowList.h"
#include "game/vip/rules/VipManager.h"
#include "tests/game/activities/PictureServer.h"
#include "tests/game/sdk/ServiceFixture.h"
#include <doctest/doctest.h>

namespace {
using Main = UIChannelActivityMainPanel;
using Lucky = UIChannelActivityLuckyPanel;

// The test answers in place of the service.
struct Channel : PictureServer {
    AskedServices platform;

    Channel() { platform.given = true; }
    static std::string list(int slots = 10, const std::string& picture = "", const char* end = "2026-06-01") {
        Json wheel = Json::list();
        for (int i = 0; i < slots; ++i)
            wheel.add(Json::object()
                          .with("sequenceId", i)
                          .with("isInGame", int(i > 0 || picture.empty()))
                          .with("itemId", 3)
                          .with("num", 10 + i)
                          .with("imgUrl", picture)
                          .with("name", "奖"));
        Json entry;
        Json::read(R"({"sequenceId":0,"activityType":"1","imgUrl":"","isOpen":1,"moreUrl":"","id":7,"title":"","digest":"","config":{"times":2,
            "startTime":"2026-04-01","chargeTimes":[{"chargeId":22,"times":5}],
            "charge":[{"chargeText":"","chargeTimes":3,"chargeType":0,"chargeData":"{\"data\":\"1_201_1\"}"}]}})",
                   entry);
        entry.set("config", Json(entry["config"]).with("luckyWheel", wheel).with("endTime", end));
        return "[" + entry.write() + "]";
    }
    void connect(const std::string& answer, bool toWheel = true) {
        Main::Show(toWheel);
        Main::instance->OnGetActivityConfig(answer);
    }
};
}  // namespace

TEST_CASE_FIXTURE(Channel, "a list that is damaged or late gives the packaged one") {
    for (const std::string& answer : {list(9), std::string("[]"), std::string("{"), std::string(R"([{"sequenceId":0}])")}) {
        CAPTURE(answer);
        connect(answer, false);
        CHECK(told("连接失败！"));
        CHECK(part("column").component<RowList>()->count() == 3);
        back();
        seconds(3);
    }
    Main::Show(false);
    back();
    REQUIRE(Main::isOpen());
    seconds(10.1);
    Main::instance->OnGetActivityConfig(list());
    CHECK(part("column").component<RowList>()->count() == 3);
}

TEST_CASE_FIXTURE(Channel, "without a network the packaged list shows at once, and the player may leave") {
    platform.given = false;
    Main::Show(false);
    CHECK(part("column").component<RowList>()->count() == 3);
    back();
    CHECK_FALSE(Main::isOpen());
}

TEST_CASE_FIXTURE(Channel, "further activities open their page, and a closed entry is grey and answers nothing") {
    for (const bool open : {true, false}) {
        CAPTURE(open);
        connect(textOf(R"([{{"sequenceId":0,"activityType":2,"imgUrl":"","isOpen":{},"moreUrl":"https://more.example"}}])", int(open)), false);
        const std::string said = tips();
        seconds(0.1);
        platform.asked.clear();
        const Button& key = *part("MoreActivity").component<Button>();
        CHECK(key.isEnabled() == open);
        part("column").componentBelow<UIChannelActivityItem>()->OnClick();
        CHECK((platform.asked.find("openAddress") != std::string::npos) == open);
        CHECK(tips() == said);
        back();
    }
}

TEST_CASE_FIXTURE(Channel, "the platform sends the player to the wheel, and from the title into the endless run") {
    Node& messages = newNode("messages");
    messages.add<ActivitysInterface>();
    messages.send("PimletGoClassicMode");
    CHECK_FALSE(RolePropertyPanel::isOpen());
    SelectModePanel::open();
    pass(0.1);
    messages.send("PimletGoClassicMode");
    CHECK(RolePropertyPanel::isOpen());
    messages.send("GoLuckyPanel");
    Main::instance->OnGetActivityConfig(list());
    CHECK(top() == Lucky::Name);
}

TEST_CASE_FIXTURE(Channel, "a connection that begins while the screen is open has its own time-out") {
    connect(list(), false);
    seconds(9);
    Main::Show(true);
    seconds(2);
    Main::instance->OnGetActivityConfig(list());
    CHECK(top() == Lucky::Name);
}

TEST_CASE_FIXTURE(Channel, "the wheel opens only within its dates") {
    connect(list(10, "", "2026-04-30"));
    CHECK(told("活动已结束！"));
    CHECK(top() == "");
    connect(list());
    CHECK(top() == Lucky::Name);
}

TEST_CASE_FIXTURE(Channel, "a prize's picture is fetched once and cached; a damaged cache is fetched again") {
    web.answer("/a/prize.jpg", png(40));
    files.write("files/ImageCache/prize.jpg", "damaged");
    connect(list(10, web.address("/a/prize.jpg")));
    serve(1);
    REQUIRE(top() == Lucky::Name);
    back();
    connect(list(10, web.address("/b/prize.jpg")));
    serve(1);
    CHECK(top() == Lucky::Name);
    CHECK(UIChannelActivityManager::instance->DownLoadedLuckyImageDict.at(0).width == 40);
    CHECK(web.requests().size() == 1);
}

TEST_CASE_FIXTURE(Channel, "a prize's picture may be a JPEG, and is cached as a PNG") {
    web.answer("/prize.jpg", jpeg(40));
    connect(list(10, web.address("/prize.jpg")));
    serve(1);
    CHECK(top() == Lucky::Name);
    const std::string cached = files.text("files/ImageCache/prize.jpg");
    CHECK(Image::fromPng(cached.data(), cached.size()).width == 40);
}

TEST_CASE_FIXTURE(Channel, "a picture that does not come is retried after a pause, until the time-out ends the connection") {
    bool answers = true;
    SUBCASE("not a picture") { web.answer("/p.png", "<html>"); }
    SUBCASE("cut") { web.raw("/p.png", "HTTP/1.1 200 OK\r\nContent-Length: 5000\r\n\r\n" + png(40)); }
    SUBCASE("a JPEG whose end is missing") { web.answer("/p.png", jpeg(4000).substr(0, 800)); }
    SUBCASE("huge") { web.raw("/p.png", "HTTP/1.1 200 OK\r\nContent-Length: 900000000\r\n\r\n"); }
    SUBCASE("slow") {
        web.never("/p.png");
        answers = false;
    }
    connect(list(10, web.address("/p.png")));
    serve(1);
    CHECK(web.requests().size() == 1);
    if (answers) {
        seconds(1.1);
        serve(2);
        CHECK(web.requests().size() == 2);
    }
    seconds(10.1);
    CHECK(top() == "");
    serve(0);
    const std::size_t asked = web.requests().size();
    seconds(40);
    serve(0);
    CHECK(web.requests().size() == asked);
    CHECK_FALSE(files.exists("files/ImageCache/p.png"));
}

TEST_CASE_FIXTURE(Channel, "each answer to a spin leaves the wheel usable, and a prize comes once") {
    connect(list());
    const std::string refusals[][2] = {{R"({"status":-5})", "活动未开启或已结束！"},
                                       {R"({"status":7})", "连接异常！请重试！"},
                                       {R"({"status":1,"sequenceId":10,"times":1})", "连接异常！请重试！"},
                                       {"", "连接异常！请重试！"}};
    for (const auto& [answer, tip] : refusals) {
        CAPTURE(answer);
        seconds(3);
        press("btnStart");
        Lucky::instance->OnGetResult(answer);
        CHECK(told(tip.c_str()));
        CHECK(text("TimeLabel") == "2");
    }
    press("btnStart");
    seconds(10.1);  // no answer at all
    press("btnStart");
    for (int twice = 0; twice < 2; ++twice)
        Lucky::instance->OnGetResult(R"({"status":1,"sequenceId":"9","times":0})");
    back();
    seconds(11);
    CHECK(Lucky::instance->node().below("slot9")->child("border")->active());
    press("btnOK");
    PendingRewards::collectAll();
    CHECK(owned(ItemID::Shield) == 19);

    press("btnStart");  // without spins it takes the offer, which is there once
    Lucky::instance->OnMission1Click();
    frames();
    CHECK(owned(201) == 1);
    CHECK(text("TimeLabel") == "3");
    Lucky::instance->OnClickBuyAllPets();
    Lucky::instance->OnClickBuyAllRole();  // the server names no bonus for it
    frames();
    CHECK(text("TimeLabel") == "8");
    Lucky::instance->OnClickBuyVip();
    CHECK(told("个！"));  // today's VIP gifts come with the level
}

TEST_CASE_FIXTURE(Channel, "who reaches for a pack as the carousel turns by itself doesn't buy the next one") {
    const auto reach = [&] {
        const Vec2 key = screen.toPixel({214, -522});
        input.pushDown(0, key);
        frames(2);
        input.pushUp(0, key);
        frames(2);
    };
    connect(list());
    seconds(8.3);
    reach();
    CHECK(!RoleConfig::hasOwnedAllRole());
    seconds(0.8);
    reach();
    CHECK(RoleConfig::hasOwnedAllRole());
    seconds(0.6);
    reach();  // He is still tapping, and the next pack is there already.
    CHECK(!PetManager::hasOwnedAllPet());

    // The last pack has no other to give way to, and is for sale all the time.
    Goods::ownAllPets();
    frames();
    const int level = VipManager::current().getVipLevel();
    seconds(8.3);
    reach();
    CHECK(VipManager::current().getVipLevel() > level);
}

TEST_CASE_FIXTURE(Channel, "who opens the wheel from a list that has stood open over midnight has the new day's spins") {
    connect(list(), false);
    WheelSpins::set(0);
    GameEventDispatcher::dispatcherEvent(NewDayEvent());
    TarnellSDK::instance->onGotChannelActivities(list());
    Main::instance->OnOpenLuckyActivity();
    CHECK(text("TimeLabel") == "2");
}

TEST_CASE_FIXTURE(Channel, "a wheel that turns at midnight asks for the new day's list once it is at rest") {
    const auto asks = [&] { return std::exchange(platform.asked, "").find("getChannelActivities") != std::string::npos; };
    const auto spin = [&] {
        press("btnStart");
        Lucky::instance->OnGetResult(R"({"status":1,"sequenceId":9,"times":0})");
    };
    const auto takePrize = [&] {
        seconds(11);
        asks();
        press("btnOK");
    };
    connect(list());
    spin();
    asks();
    GameEventDispatcher::dispatcherEvent(NewDayEvent());
    CHECK(!asks());
    takePrize();
    CHECK(asks());
    std::string other = list();
    other.replace(other.rfind("奖"), std::string("奖").size(), "大奖");
    TarnellSDK::instance->onGotChannelActivities(other);
    CHECK(text("TimeLabel") == "2");

    GameEventDispatcher::dispatcherEvent(NewDayEvent());
    spin();
    TarnellSDK::instance->onGotChannelActivities(list());  // too late
    frames();
    CHECK(text("TimeLabel") == "0");
    seconds(11);
    CHECK(text("ItemName") == "大奖");
    takePrize();
    CHECK(asks());
}

TEST_CASE_FIXTURE(Channel, "a damaged list at midnight leaves the open wheel its offers and bonus spins") {
    std::string halfRead = list();
    halfRead.replace(halfRead.find("\"chargeText\""), 12, "\"?\"");
    for (const std::string& answer : {list(9), halfRead}) {
        CAPTURE(answer);
        connect(list());
        GameEventDispatcher::dispatcherEvent(NewDayEvent());
        TarnellSDK::instance->onGotChannelActivities(answer);
        give(201, 0);
        Lucky::instance->OnMission1Click();
        Lucky::instance->OnClickBuyAllPets();
        frames();
        CHECK(text("TimeLabel") == "10");
        back();
    }
}

TEST_CASE_FIXTURE(Channel, "the ten-draw takes its price and grants a pack; without a pack it takes nothing") {
    connect(list(), false);
    Main& screen = *Main::instance;
    const auto goods = [] { return ItemManager::instance->GetItemDataString().size(); };
    for (const auto draw : {&Main::doPetShiLianChou, &Main::doWeapenShiLianChou}) {
        give(ItemID::Diamond, 5000);
        const std::size_t before = goods();
        (screen.*draw)();
        CHECK(owned(ItemID::Diamond) < 5000);
        CHECK(goods() > before);
        EggRewardUI::close();
    }
    give(ItemID::Diamond, 5000);
    PetRewardManager::current().GetOpenEggData().m_WeaponRewardPacks.clear();
    screen.Retry(false);
    CHECK(owned(ItemID::Diamond) == 5000);
}

TEST_CASE_FIXTURE(Channel, "each further draw for a weapon brings the hero's next one") {
    connect(list(), false);
    give(ItemID::Diamond, 5000);
    Main::instance->doWeapenShiLianChou();
    for (int weapons = 1; weapons <= 4; ++weapons) {
        CAPTURE(weapons);
        for (int place = 0; place < 3; ++place)
            CHECK(owned(RoleConfig::getRoleWeaponIdByIndex(HeroId(ItemID::Role1), place).value) == int(place < weapons));
        EggRewardUI::instance->ReTry();
    }
}

TEST_CASE_FIXTURE(Channel, "a promotion's picture gets three attempts, and a tiny one counts as failed") {
    web.answer("/icon", png(33));
    web.answer("/tiny", png(32));
    const Promotion game = PromotionDataVO::of({.icon = web.address("/icon"), .img = web.address("/tiny"), .banner = web.address("/icon")});
    int arrived = 0;
    PromotionManager::instance->StartDownImg(game, [&] { ++arrived; });
    serve(5);
    CHECK(game->isDone);
    CHECK(arrived == 2);
    CHECK(game->imgTexture.empty());
    CHECK(web.requests().size() == 5);
}
