/*
 * Tests how adverts are configured, loaded, offered, shown and paid for. In the cases built on
 * Adverts, the test plays both the server, whose reply carries the configuration, and the network,
 * whose events say that a unit has loaded, played or closed. VexAdsAPI answers a request with a
 * status at once and calls back with the result, now or later; OrrinSDKAssist and
 * IosFreeVideoManager turn that result into items and tips. The cases on the plain ServiceFixture
 * use the local advert service, where time alone brings a video to its end.
 */
#include "engine/data/Files.h"
#include "game/ads/IosFreeVideoManager.h"
#include "game/ads/OrrinSDKAssist.h"
#include "game/ads/module/AdModule.h"
#include "game/ads/module/VexAdsAPI.h"
#include "game/ads/publishing/OrrinSDK.h"
#include "game/core/GameEvents.h"
#include "game/core/Tips.h"
#include "game/sdk/compliance/VexSDKInterface_StringCallback.h"
#include "tests/game/sdk/ServiceFixture.h"
#include <doctest/doctest.h>
#include <thread>

namespace {
// Notes the units of each LoadAd call in the order of the request, so a text such as "pabc" shows
// both which were asked for and which came first.
struct Networks : AskedServices {
    std::string units;    // that were asked to load
    std::string refused;  // this method throws
    Json callStatic(std::string_view name, std::string_view method, Arguments arguments) override {
        // Throws before the base class gets the call, as a platform would that fails in the middle
        // of it.
        if (method == refused)
            throw std::runtime_error("refused");
        Json list;
        if (method == "LoadAd" && Json::read(arguments.begin()[1].text(), list))
            for (int i = 0; i < list.size(); ++i)
                units += list[i]["unit"].text();
        return AskedServices::callStatic(name, method, arguments);
    }
};
// Not the same as an empty reply, which does arrive and is handled as an unreadable one.
const std::string SILENCE = "the server never answers";
// Adverts of a server and a network that a test answers for. Position 1 and 2 have adverts between screens.
struct Adverts : ServiceFixture, Tips {
    Networks asked;
    std::string results, tips;
    void showAlertTip(const std::string& text) override { tips += text + ";"; }
    Adverts() { asked.given = true; }

    // InitSDK has to run first, because it creates the component that takes the server's reply.
    // After the wait the first units have been requested, which is why cases may read loaded()
    // right after this.
    void begin(const std::string& config) {
        start();
        VexAdsAPI::InitSDK();
        if (const Ref<VexSDKInterface_StringCallback> reply = started->componentBelow<VexSDKInterface_StringCallback>(); config != SILENCE)
            reply->OnResult(config);
        wait(1.5f);
    }
    // Stands for a new start of the game within a case: the objects go, while preferences and
    // files stay. The frame before it lets pending work finish, and the test of started allows
    // this to be the first start too.
    void beginAgain(const std::string& config) {
        frame();
        if (started)
            started->destroy();
        begin(config);
    }
    bool wasSent(const std::string& call) { return asked.asked.find(call) != std::string::npos; }
    void hear(const char* event, const std::string& text) { Stage::current().find("__dynamic_event__")->send(event, text); }
    // Reports an event as the network does, with the unit described under "revert". The channel
    // "net" must match the first part of the units in the configuration.
    void unit(const char* event, const char* unit, AdType pool = AdType::Video) {
        hear(event, Json::object().with("revert", Json::object().with("channel", "net").with("unit", unit).with("pool", int(pool))).write());
    }
    // The returned status and the answer are separate. Each answer adds one sign, so results shows
    // how many came and in which order.
    AdStatus show(int position) {
        return VexAdsAPI::ShowAd(position, [this](bool played) { results += played ? '+' : '-'; });
    }
    std::string loaded() { return std::exchange(asked.units, ""); }  // since the last call
};
// Builds a reply with the given videos as pool 1 and the single unit p as pool 0, for adverts
// between screens. In a unit's text the fourth part is its name, the fifth its pool, the sixth how
// often it may play in a day and the seventh its price. What is passed as more must begin with a
// comma, because it follows the last list.
std::string configOf(const std::string& video, const std::string& control = "all", const std::string& more = "") {
    return R"({"status":1,"coverParam":[{"site":1,"rate":100,"limit":1},{"site":"2","rate":0,"limit":9}],"data":[{"pool_type":1,"pos_control":")"
           + control + R"(","ad_detail":[)" + video + R"(]},{"pool_type":0,"ad_detail":["net|a|k|p|0|99|1"]}])" + more + "}";
}
// Deliberately not in order of price: by their last number they rank a, b, c, d, e.
const char* const FIVE = R"("net|a|k|e|1|9|1","net|a|k|a|1|9|5","net|a|k|c|1|9|3","net|a|k|b|1|9|4","net|a|k|d|1|9|2")";
}  // namespace

TEST_CASE_FIXTURE(ServiceFixture, "a video of the local service plays three seconds, pays, and counts for the day") {
    start();
    OrrinSDKAssist::InitSDK();
    CHECK_FALSE(OrrinSDKAssist::isADVideoOpen(IosVideoType::商店界面));  // nothing is known yet
    wait(4);
    int watched = 0;
    bool another = false;  // what the screen that showed a video may offer next
    const auto play = [&] {
        OrrinSDKAssist::AndroidPlayVideo(-3, ItemID::Diamond, 10, [&](bool good) {
            watched += good;
            // Asked inside the callback, because this is the moment when a screen decides whether
            // to offer another video.
            another = OrrinSDKAssist::isADVideoOpen(IosVideoType::商店界面);
        });
    };
    play();
    wait(2.5f);
    CHECK(watched == 0);
    wait(1);
    CHECK(watched == 1);
    CHECK(another);
    CHECK(owned(ItemID::Diamond) == 10);
    // One video was watched above and five follow here, which makes 6 videos and 60 diamonds. The
    // restart after the first round must not give back what was used. The bound of 30 ends the
    // loop should the limit fail.
    for (int i = 0; i < 30 && OrrinSDKAssist::isADVideoOpen(IosVideoType::商店界面); ++i) {
        play();
        wait(6);
        if (i % 5 == 0) {  // limits hold across sessions
            restart();
            OrrinSDKAssist::InitSDK();
            wait(4);
        }
    }
    CHECK(watched == 6);
    CHECK(owned(ItemID::Diamond) == 60);
    CHECK_FALSE(another);
    restart();  // with none left, and midnight comes while he plays
    OrrinSDKAssist::InitSDK();
    wait(4);
    CHECK_FALSE(OrrinSDKAssist::isADVideoOpen(IosVideoType::商店界面));
    clock.setForward(24 * 3600);
    // No event announces the new day here, so the running game has to find out by itself within
    // about a minute.
    wait(61);
    CHECK(OrrinSDKAssist::isADVideoOpen(IosVideoType::商店界面));
}

TEST_CASE_FIXTURE(ServiceFixture, "who has watched all of a day's videos gets the next day's at midnight") {
    const auto offered = [] { return OrrinSDKAssist::isADVideoOpen(IosVideoType::选关界面); };
    const auto watch = [&] {
        bool watched = false;
        OrrinSDKAssist::AndroidPlayVideo(int(IosVideoType::选关界面), ItemID::Diamond, 10, [&](bool good) { watched = good; });
        wait(6);
        return watched;
    };
    const auto open = [&] {
        OrrinSDKAssist::InitSDK();
        wait(4);
    };
    start();
    open();
    // The first round lets midnight come in the same session, the second after a restart with no
    // videos left.
    for (const bool startedAgain : {false, true}) {
        CAPTURE(startedAgain);
        while (offered())
            REQUIRE(watch());
        if (startedAgain) {
            restart();
            open();
        }
        CHECK_FALSE(offered());
        clock.setForward((startedAgain ? 2 : 1) * 24 * 3600);
        // Sent by hand, so the videos must be on offer at once, without waiting for the game's own
        // look at the clock.
        GameEventDispatcher::dispatcherEvent(NewDayEvent());
        CHECK(offered());
        wait(1);
        CHECK(watch());
    }
}

TEST_CASE_FIXTURE(Adverts, "may an advert be shown, and why not") {
    struct Case {
        const char* what;
        int position;
        std::string config;
        bool ready;
        AdStatus status;
    };
    // Negative positions play videos, positive ones the adverts between screens. Position 1 has a
    // rate of 100, position 2 a rate of 0, and position 3 isn't in the configuration at all.
    const Case cases[] = {
        {"no configuration", -3, "", false, AdStatus::NO_CONFIG},
        {"refused configuration", -3, R"({"status":0,"data":[{"pool_type":1}]})", false, AdStatus::NO_CONFIG},
        {"nothing loaded", -3, configOf(FIVE), false, AdStatus::NO_READY},
        {"a video", -3, configOf(FIVE), true, AdStatus::PLAYING},
        {"a position with a rate of 100", 1, configOf(FIVE), true, AdStatus::PLAYING},
        {"a rate of 0", 2, configOf(FIVE), true, AdStatus::RATE_SKIP},
        {"a position nobody configured", 3, configOf(FIVE), true, AdStatus::NO_ADVANCE},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        // Without this a row with no usable reply would fall back on the configuration of an
        // earlier row.
        preferences.remove("ad_config_cache_pre");
        results.clear();
        beginAgain(c.config);
        if (c.ready) {
            // Loads a unit for both kinds of position, so that a refusal comes from the rate or
            // the position and not from a lack of adverts.
            unit("onLoadSuccess", "a");
            unit("onLoadSuccess", "p", AdType::AD);
        }
        CHECK(show(c.position) == c.status);
        // A refusal is answered before ShowAd returns, while an advert that plays is answered only
        // when it ends.
        CHECK(results == (c.status == AdStatus::PLAYING ? "" : "-"));
    }
}

TEST_CASE_FIXTURE(Adverts, "where a video may be offered") {
    struct Case {
        const char *control, *units;
        bool at3, at7;
    };
    const char* const used = R"("net|a|k|a|1|0|5")";
    // "all" and an empty text allow each position, "none" forbids both, and a list allows just
    // those it names, with spaces around them ignored. Nothing is reported as loaded here: the
    // configuration alone decides about the offer. It is refused if there are no units or the only
    // one has a daily limit of 0.
    for (const Case& c : {Case{"all", FIVE, true, true},
                          {"", FIVE, true, true},
                          {"none", FIVE, false, false},
                          {"-3,-8", FIVE, true, false},
                          {" -7 ", FIVE, false, true},
                          {"x,y", FIVE, false, false},
                          {"all", used, false, false},
                          {"all", "", false, false}}) {
        CAPTURE(c.control);
        CAPTURE(c.units);
        beginAgain(configOf(c.units, c.control));
        CHECK(OrrinSDK::checkCanDisplayVideoEnter(-3) == c.at3);
        CHECK(OrrinSDK::checkCanDisplayVideoEnter(-7) == c.at7);
    }
}

TEST_CASE_FIXTURE(Adverts, "every request is answered exactly once") {
    begin(configOf(FIVE));
    // Waits out the three seconds in which a second request is turned away, then offers a fresh
    // unit and forgets the earlier answers.
    const auto ready = [&] {
        wait(3.2f);
        unit("onLoadSuccess", "a");
        results.clear();
    };
    ready();
    show(-3);
    CHECK(show(-3) == AdStatus::PLAYING);  // a second tap within three seconds
    // The second tap gets its "-" at once though the status says PLAYING. The "+" of the first
    // follows later, and the repeated success adds nothing, hence "-+".
    CHECK(results == "-");
    unit("onPlaySuccess", "a");
    unit("onPlaySuccess", "a");
    unit("onClose", "a");
    wait(10);
    CHECK(results == "-+");
    ready();
    show(-3);
    unit("onClose", "a");  // closed before its end, and no word of a result
    wait(5);
    CHECK(results == "-");
    unit("onPlaySuccess", "a");  // too late
    CHECK(results == "-");
    ready();
    show(-3);
    // After 290 seconds the video may still be running. By 310 it is given up and answered with
    // "-", so a screen never waits for good.
    wait(290);
    CHECK(results == "");  // a long one
    wait(20);
    CHECK(results == "-");
    // Empty, cut off or wrongly shaped messages must neither throw nor answer anyone.
    for (const char* event : {"onLoadSuccess", "onLoadFail", "onPlaySuccess", "onPlayFail", "onClose", "onStartShow"})
        for (const char* text : {"", "{", "[1]", "{}", R"({"revert":{"pool":99}})", R"({"revert":7})"})
            hear(event, text);
    CHECK(results == "-");
}

TEST_CASE_FIXTURE(Adverts, "the dearest units load first, and failures rest") {
    begin(configOf(FIVE));
    // p is its pool's only unit. Of the videos the three dearest are requested, and d and e have
    // to wait.
    CHECK(loaded() == "pabc");
    unit("onLoadSuccess", "b");
    unit("onLoadFail", "a");
    wait(2);
    // b has loaded and a has failed, so the next two by price are tried. Once b, c and d are
    // ready, a isn't asked for again.
    CHECK(loaded() == "de");
    unit("onLoadSuccess", "c");
    unit("onLoadSuccess", "d");
    unit("onLoadFail", "e");
    wait(100);
    CHECK(loaded().find('a') == std::string::npos);  // three are ready
    show(-3);
    // With a missing, b at 4 is the dearest that is ready. When it closes only two are left, and
    // the failed a gets another chance.
    unit("onPlaySuccess", "b");
    CHECK(results == "+");
    unit("onClose", "b");
    CHECK(loaded().find('a') != std::string::npos);
}

TEST_CASE_FIXTURE(Adverts, "adverts between screens: one a day at position 1, by the server's calendar") {
    // The server's clock stands one minute before midnight, so the 60 seconds further down start a
    // new day there. The limit at position 1 is 1.
    begin(configOf(FIVE, "all", R"(,"dt":"2026-05-03 23:59:00")"));
    const auto play = [&] {
        unit("onLoadSuccess", "p", AdType::AD);
        const AdStatus status = show(1);
        unit("onPlaySuccess", "p", AdType::AD);
        wait(3.2f);
        return status;
    };
    CHECK(VexAdsAPI::canPlayToday(1, AdType::AD));
    CHECK(play() == AdStatus::PLAYING);
    CHECK_FALSE(VexAdsAPI::canPlayToday(1, AdType::AD));
    CHECK(play() == AdStatus::PLAYING);  // the decision itself lets one more pass than the entry
    CHECK(play() == AdStatus::PALY_TIMES_LIMIT);
    clock.setForward(60);
    CHECK(VexAdsAPI::canPlayToday(1, AdType::AD));  // midnight there, noon here
    // VIP is given as the reason although the new day has just made the position free again.
    preferences.setInt("__ad_vip__", 1);
    CHECK(play() == AdStatus::VIP);
}

TEST_CASE_FIXTURE(Adverts, "without a readable answer the last configuration is used, also one that switches adverts off") {
    begin(configOf(FIVE));
    // An empty reply, one cut off, a list and a bare number: none may replace the configuration of
    // the first start.
    for (const char* reply : {"", "{\"status", "[]", "404"}) {
        beginAgain(reply);
        CHECK(OrrinSDK::checkCanDisplayVideoEnter(-3));
    }
    beginAgain(SILENCE);
    // Nothing is offered while the reply may still come; after 30 seconds the stored configuration
    // takes over.
    CHECK_FALSE(OrrinSDK::checkCanDisplayVideoEnter(-3));
    wait(30);
    CHECK(OrrinSDK::checkCanDisplayVideoEnter(-3));
    // The running session keeps its configuration, but this one is stored. The next start, whose
    // reply is unreadable, therefore has no videos.
    started->componentBelow<VexSDKInterface_StringCallback>()->OnResult(R"({"status":0})");  // too late for this start, but not for the next
    CHECK(OrrinSDK::checkCanDisplayVideoEnter(-3));
    beginAgain("");
    CHECK_FALSE(OrrinSDK::checkCanDisplayVideoEnter(-3));
    for (const char* reply : {R"({"status":0})", ""}) {
        beginAgain(reply);
        CHECK_FALSE(OrrinSDK::checkCanDisplayVideoEnter(-3));
    }
}

TEST_CASE_FIXTURE(Adverts, "with no configuration anywhere it asks three times and gives up") {
    asked.given = Json();
    begin(SILENCE);
    wait(600);
    std::size_t requests = 0;
    for (std::size_t at = 0; (at = asked.asked.find("getAdConfig ", at + 1)) != std::string::npos;)
        ++requests;
    CHECK(requests == 3);
    CHECK(wasSent("AdConfigFail"));
}

TEST_CASE_FIXTURE(Adverts, "a unit that keeps failing is given up, and forgiven after the reset delay") {
    begin(configOf(R"("net|a|k|a|1|9|5")"));
    const auto tried = [&] { return loaded().find('a') != std::string::npos; };
    // Each failure is followed by a new try within 61 seconds, up to the third. After that the
    // unit still rests at 261 seconds, and at 431 it has been requested again.
    for (int failure = 0; failure < 3; ++failure) {
        CHECK(tried());
        unit("onLoadFail", "a");
        wait(61);
    }
    wait(200);
    CHECK_FALSE(tried());
    wait(170);
    CHECK(tried());
}

TEST_CASE_FIXTURE(Adverts, "a unit that was used up before the start joins its pool at midnight") {
    const std::string config = configOf(R"("net|a|k|a|1|1|5","net|a|k|b|1|9|4")");
    const auto inPool = [] { return ads().config.findAdDetail(AdType::Video, "net", "a") != nullptr; };
    begin(config);
    CHECK(inPool());
    // A reported success counts as a play, even without a call of show, and uses up a's limit of
    // 1. b stays available, so the pool itself isn't empty.
    unit("onPlaySuccess", "a");
    loaded();
    beginAgain(config);
    CHECK_FALSE(inPool());
    CHECK(loaded().find('a') == std::string::npos);
    clock.setForward(24 * 3600);
    wait(61);
    CHECK(inPool());
    CHECK(loaded().find('a') != std::string::npos);
}

TEST_CASE_FIXTURE(Adverts, "one banner is held, and after a request each loaded one is shown") {
    // The batch size of 1 lets only x load, which is dearer than y. "odd" has too few parts and z
    // has a word for its pool; neither may spoil the rest.
    begin(R"({"status":1,"data":[{"pool_type":2,"batchSize":1,"ad_detail":["net|a|k|x|2|9|2","net|a|k|y|2|9|1","odd","net|a|k|z|kind|9|1"]}]})");
    CHECK(loaded() == "x");
    // The request fails but is remembered: as soon as x has loaded, it is shown at position 4. x
    // is then the one banner held, so y isn't requested.
    CHECK(VexAdsAPI::ShowBanner(4, "ff000000", true, {}) == AdStatus::NO_READY);
    unit("onLoadSuccess", "x", AdType::Banner);
    CHECK(wasSent("ShowAd 4"));
    CHECK(loaded() == "");
}

TEST_CASE_FIXTURE(Adverts, "milestones are reported, and yesterday's counters are dropped at the next start") {
    begin(configOf(FIVE));
    for (int i = 0; i < 3; ++i) {
        // Checked before each success, so the report may not come earlier than the third.
        CHECK_FALSE(wasSent("VideoCount_3"));
        unit("onPlaySuccess", "a");
    }
    CHECK(wasSent("VideoCount_3"));
    CHECK(wasSent("VideoLike"));
    const std::string day = Clock::now().dayText();
    const auto stored = [] { return Files::current().text("files/configs/__sdk_ads.conf"); };
    // The counters are written to the file in a frame, not at the moment of the event.
    frame();
    CHECK(stored().find(day + "_pushitem_Video_a_a\":\"3") != std::string::npos);
    clock.setForward(24 * 3600);
    beginAgain(configOf(FIVE));
    // Keys that carry yesterday's date are gone, while the count of all successes, which has no
    // date, stays at 3.
    CHECK(stored().find(day) == std::string::npos);
    CHECK(ads().store.GetInt("VideoSuccessCount") == 3);

    // A file that breaks off counts as empty: the counters begin at 0, and a complete file is
    // written in its place.
    Files::current().write("files/configs/__sdk_ads.conf", "{\"Video");
    beginAgain(configOf(FIVE));
    CHECK(ads().store.GetInt("VideoSuccessCount") == 0);
    CHECK(stored().find("resetDelay") != std::string::npos);  // it is saved again
}

TEST_CASE_FIXTURE(Adverts, "what other threads hand over runs on the main thread, one action a frame") {
    start();
    std::string done;
    std::thread([&] {
        // The thread has ended before the first frame, so all three actions are queued in order.
        // Two frames run two of them, and c is still waiting.
        for (const char action : {'a', 'b', 'c'})
            ads().handler().ExecuteOnMainThread([&done, action] { done += action; });
    }).join();
    frame();
    frame();
    CHECK(done == "ab");
}

TEST_CASE_FIXTURE(ServiceFixture, "a video that the local service spoils pays nothing, and is answered") {
    for (const char* trouble : {"fail", "slow", "closed"}) {
        CAPTURE(trouble);
        settings.set(std::string("advert_trouble=") + trouble);
        start();
        OrrinSDKAssist::InitSDK();
        wait(4);
        std::string results;
        OrrinSDKAssist::AndroidPlayVideo(-3, ItemID::Diamond, 10, [&](bool good) { results += good ? '+' : '-'; });
        // Long enough for the slow case as well. Each trouble must lead to exactly one "-" and no
        // diamonds.
        wait(100);
        CHECK(results == "-");
        CHECK(owned(ItemID::Diamond) == 0);
        started->destroy();
    }
}

TEST_CASE_FIXTURE(Adverts, "what the player is told") {
    begin(configOf(FIVE));
    OrrinSDKAssist::AndroidPlayVideo(-3, ItemID::Coin, 5, {});
    // Only the video at -3 leads to a tip. An advert between screens that can't be shown is passed
    // over in silence, since the player didn't ask for it. Both calls also show that an empty
    // callback is allowed.
    OrrinSDKAssist::AndroidPlayVideo(3, 0, 0, {});
    CHECK(tips == "视频未加载完毕或播放失败!;");
    tips.clear();
    unit("onLoadSuccess", "a");
    OrrinSDKAssist::AndroidPlayVideo(-3, ItemID::Coin, 5, {});
    unit("onPlaySuccess", "a");
    CHECK(tips == "恭喜获得5" + ItemManager::instance->GetItem(ItemID::Coin).name + ";");
    CHECK(owned(ItemID::Coin) == 5);
    // On this platform the reward comes at once, without any event from a network.
    settings.set("platform=test");
    OrrinSDKAssist::AndroidPlayVideo(-3, 0, 0, [this](bool good) { results += good ? '+' : '-'; });
    CHECK(results == "+");
}

TEST_CASE_FIXTURE(Adverts, "the videos of the iOS edition call back only when they were watched") {
    begin(configOf(FIVE));
    int watched = 0;
    // This callback has no argument for failure, so a video that can't play must not call it at
    // all; the player gets only the tip.
    IosFreeVideoManager::PlayVideo(-3, ItemID::Coin, 5, [&] { ++watched; });  // none has loaded yet
    CHECK(tips == "视频未加载完毕或播放失败!;");
    CHECK((watched == 0 && owned(ItemID::Coin) == 0));
    unit("onLoadSuccess", "a");
    IosFreeVideoManager::PlayVideo(-3, ItemID::Coin, 5, [&] { ++watched; });
    unit("onPlaySuccess", "a");
    CHECK((watched == 1 && owned(ItemID::Coin) == 5));
}

TEST_CASE_FIXTURE(Adverts, "a platform that fails to show an advert is an error, which the caller hears at once") {
    begin(configOf(FIVE));
    unit("onLoadSuccess", "a");
    // The exception must not reach the caller. It becomes the status ERROR, an immediate "-" and a
    // report to the platform.
    asked.refused = "ShowAd";
    CHECK(show(-1) == AdStatus::ERROR);
    CHECK(results == "-");
    CHECK(wasSent("error"));
}
