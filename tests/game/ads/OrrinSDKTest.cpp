/*
 * Checks what the SDK passes between the platform and the game: the log of a start, rewards, mail
 * counts and coded results. Messages are sent by name to a node as text, parsed there and given to
 * a callback as typed values. The callback here writes them down as one text, so a comparison
 * covers content, number and order.
 */
#include "game/ads/publishing/OrrinSDK.h"
#include "game/ads/publishing/QelAdResultCallback.h"
#include "game/ads/publishing/SDKCallback.h"
#include "game/ads/publishing/SDKCallbackInf.h"
#include "tests/game/sdk/ServiceFixture.h"
#include <doctest/doctest.h>

namespace {
// The level of 7 is the game's side of the exchange; it comes back in the start log as
// "setDeathRoadName 7".
struct Heard : DefaultSDKCallback {
    std::string all;
    void OnGotServerData(const std::string&, const std::vector<GRewardItem>& items) override {
        for (const GRewardItem& item : items)
            all += textOf("{}x{} as {};", item.itemId, item.count, int(item.type));
    }
    void OnMailCountChanged(int count) override { all += textOf("mail {};", count); }
    void ShowTips(const std::string& tip) override { all += tip; }
    int GetGameLevel(bool) override { return 7; }
};
}  // namespace

TEST_CASE_FIXTURE(ServiceFixture, "the SDK starts once, keeps its first day, and logs the start of the game") {
    AskedServices platform;
    start();
    OrrinSDK::Init(std::make_unique<Heard>());
    // A second Init must not replace the callback of the first. The 7 in the log below proves that
    // Heard is still asked.
    OrrinSDK::Init(nullptr);
    platform.asked.clear();
    OrrinSDK::SendStartGameLog();
    CHECK(platform.asked
          == "initLogT 1;setDeathScore -1;setDeathDistance -1;setDeathRoadName 7;setDeathRevieveCount -1;"
             "setDeathCoinCollection 0;setDeathGameTime 0;setDeathResult -100;sendLog 1;");
    const std::string firstDay = preferences.getText("first_open_day_");
    clock.setForward(48 * 3600);
    restart();
    OrrinSDK::Init(nullptr);
    CHECK(!firstDay.empty());
    CHECK(preferences.getText("first_open_day_") == firstDay);
}

TEST_CASE_FIXTURE(ServiceFixture, "the platform's messages are parsed for the SDK's callback") {
    start();
    OrrinSDK::Init(nullptr);
    // A reward reads kind_item_count, so "1_2_50" is 50 of item 2, and its kind 1 arrives as type
    // 0. One entry with too few parts drops the whole message, as a status of 0 does. A count that
    // isn't a number is ignored, but a code without a good reply is answered with a tip.
    const struct {
        const char* message;
        std::string payload, heard;
    } cases[] = {
        {"giveUserReward", R"({"status":1,"data":["1_2_50","3_-1_0","3_0_2","9_1_1"]})", "2x50 as 0;-1x0 as 4;0x2 as 3;1x1 as 6;"},
        {"giveUserReward", R"({"status":0,"data":["1_2_50"]})", ""},
        {"giveUserReward", R"({"status":1,"data":["1_2_50","1_2"]})", ""},
        {"reduceUserItems", "2_30", "2x30 as 5;"},
        {"onGotCDKey", R"({"status":"0"})", "Invalid Code"},
        {"onGotCDKey", "", "Invalid Code"},
        {"onMailCountChanged", "3", "mail 3;"},
        {"onMailCountChanged", "three", ""},
    };
    for (const auto& c : cases) {
        CAPTURE(c.payload);
        Heard heard;
        OrrinSDK::receiver()->callback = &heard;
        Stage::current().find("JavaCallback11")->send(c.message, c.payload);
        CHECK(heard.all == c.heard);
    }
    // Values are kept as text, whatever their type was, and the empty b is left out.
    OrrinSDK::receiver()->onGotPackListData(R"({"param":{"a":5,"b":"","c":[1]}})");
    CHECK(OrrinSDK::instance->serverDynamicData == std::map<std::string, std::string>{{"a", "5"}, {"c", "[1]"}});
}

TEST_CASE_FIXTURE(ServiceFixture, "a coded result carries its kind and its value") {
    start();
    std::string heard;
    started->add<QelAdResultCallback>()->OnResultEvt = [&](bool good, PushType kind, AdPlayResultCode code, float value) {
        heard += textOf("{} {} {} {};", good, int(kind), int(code), value);
    };
    // The text is the kind and, after the underscore, the value. Where that is missing, as in "0",
    // the value is 0.
    started->send("OnCD", "1_12.5");
    started->send("OnVIPSkip", "0");
    CHECK(heard == "false 1 2 12.5;true 0 1 0;");
}
