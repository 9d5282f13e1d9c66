/*
 * Runs the SDK's static calls against the services on the stage, from the start to the answers and
 * the tips shown. A request returns at once and its answer arrives frames later, so a test that
 * waits, restarts or asks again in between decides what the answer still finds. AskedServices
 * takes the place of the ordinary services where a test sends the answers itself. Settings for
 * edition, platform or service are made before start() or restart(), which brings up the node that
 * works with them.
 */
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/DeviceServices.h"
#include "game/sdk/SDKManager.h"
#include "tests/game/sdk/ServiceFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(ServiceFixture, "the services answer a moment after the start") {
    start();
    CHECK(ServerData::GetStringParam("datetime", "none") == "none");
    wait(1);
    CHECK(ServerData::GetStringParam("datetime", "none") == "2026-5-1");
    CHECK(TarnellSDK::getChannelID() == "0000001");
}

TEST_CASE_FIXTURE(ServiceFixture, "without services everything has its default") {
    struct Case {
        const char *what, *setting;
        bool music;
        const char* about;
    };
    for (const Case& c : {Case{"switched off", "service=off", true, ""}, Case{"a desktop machine", "platform=desktop", true, "这里是关于信息文本"}}) {
        CAPTURE(c.what);
        // Hides the fixture's settings and is made anew in each round, so "service=off" doesn't
        // carry over to the desktop round.
        Settings settings{SETTINGS};
        settings.set(c.setting);
        // The first round has no node yet that restart() could destroy.
        started ? restart() : start();
        wait(1);
        CHECK(ServerData::GetStringParam("datetime", "none") == "none");
        CHECK(TarnellSDK::getUid() == "******");
        CHECK(TarnellSDK::getNickName() == "wan");
        CHECK(TarnellSDK::getChannelID() == "");
        CHECK(TarnellSDK::UseValidateUI());
        CHECK(TarnellSDK::showActivityPage(true));
        CHECK(TarnellSDK::getUnReadMailNum() == 0);
        CHECK(told().empty());
        // The plus turns each lambda into a plain function pointer, which gives the list one
        // common type. Each call must show the tip exactly once, as told() empties the text
        // between them.
        for (void (*ask)() :
             {+[] { TarnellSDK::openKefu(); }, +[] { TarnellSDK::showMailDialogT("normal"); }, +[] { TarnellSDK::openOldRank("", "reward"); },
              +[] { TarnellSDK::UpdateNickName("a", "", {}); }, +[] { TarnellSDK::getCDKeyData("HERO888"); }}) {
            ask();
            CHECK(told() == "tip 服务暂未开启！;");
        }
        CHECK(DeviceServices::isMusic() == c.music);
        CHECK(DeviceServices::getAbout() == c.about);
        // Time for a late answer: the gift code entered above must not give anything afterwards
        // either.
        wait(1);
        CHECK(owned(ItemID::Diamond) == 0);
    }
}

TEST_CASE_FIXTURE(ServiceFixture, "a damaged player's number is replaced, and names him again") {
    start();
    PlayerUtils::Save("service_uid", "7");
    const std::string name = TarnellSDK::getNickName();
    // The name is made from the number without its first four characters. With the stored "7"
    // kept, substr(4) would throw.
    CHECK(name == "玩家" + TarnellSDK::getUid().substr(4));
    CHECK(TarnellSDK::getNickName() == name);
}

TEST_CASE_FIXTURE(ServiceFixture, "a name is more than blanks") {
    start();
    // The order matters: the first name is stored without its blanks, and the second, blanks
    // alone, must leave it standing.
    for (const char* typed : {" 小明 ", "  "}) {
        TarnellSDK::UpdateNickName(typed, "", {});
        wait(1);
        CHECK(TarnellSDK::getNickName() == "小明");
    }
}

TEST_CASE_FIXTURE(ServiceFixture, "a gift code works once, also after a restart") {
    start();
    // Returns all diamonds owned, not what this code brought. So 88 after the restart means
    // nothing was added, and 138 means 50 more.
    const auto enter = [&](const char* code) {
        TarnellSDK::getCDKeyData(code);
        wait(1);
        return owned(ItemID::Diamond);
    };
    CHECK(enter("nobody knows it") == 0);
    CHECK(told() == "tip 无效的操作;");
    // Blanks around a code and its case don't count, so this and the next line enter the same
    // code. Together they give 88, not 176.
    TarnellSDK::getCDKeyData(" hero888 ");
    TarnellSDK::getCDKeyData("HERO888");  // tapped twice before the answer
    CHECK(owned(ItemID::Diamond) == 0);
    wait(1);
    CHECK(owned(ItemID::Diamond) == 88);
    restart();
    CHECK(enter("HERO888") == 88);
    CHECK(enter("三路英雄") == 138);
    for (const std::string& line : log.lines)
        CHECK(line.find("888") == line.npos);  // a code is a secret
}

TEST_CASE_FIXTURE(ServiceFixture, "a code whose answer never came is still good") {
    start();
    TarnellSDK::getCDKeyData("HERO888");
    // The node goes before the answer can come. A code may therefore count as used only when its
    // gift arrives, not when it is asked for.
    restart();
    TarnellSDK::getCDKeyData("HERO888");
    wait(1);
    CHECK(owned(ItemID::Diamond) == 88);
}

TEST_CASE_FIXTURE(ServiceFixture, "answers that are late, doubled, damaged or uncalled for") {
    AskedServices asked;
    start();
    const std::string gift = R"({"status":1,"data":["1_1_10"]})";
    asked.send("onGotCDKeyData", gift);  // nobody asked
    wait(0.2f);
    CHECK(owned(ItemID::Diamond) == 0);
    TarnellSDK::getCDKeyData("A");
    // Two answers to one question, both after 30 seconds: the wait has no shorter limit, and the
    // first answer ends it, so there are 10 diamonds and not 20.
    asked.send("onGotCDKeyData", gift, 30);
    asked.send("onGotCDKeyData", gift, 30);
    wait(31);
    CHECK(owned(ItemID::Diamond) == 10);

    std::string names;
    // Notes the name with + or - when its callback runs. The returned value only says whether the
    // question was sent.
    const auto rename = [&](const char* name) {
        return TarnellSDK::UpdateNickName(name, "", [&names, name](bool good) { names += name + std::string(good ? "+" : "-"); });
    };
    CHECK(rename("a"));
    CHECK(rename("b"));  // takes the place of the first
    // The refusal goes to b, the name now waiting. The acceptance after it finds nobody, and the
    // callback of a isn't called at all.
    asked.send("IsNameOK", R"({"status":0})");
    asked.send("IsNameOK", R"({"status":1})");
    wait(0.2f);
    CHECK(names == "b-");
    for (const char* answer : {"", "{", "{}", R"({"status":"1"})"}) {  // an answer that can't be read accepts the name
        rename("c");
        asked.send("IsNameOK", answer);
        wait(0.2f);
    }
    CHECK(names == "b-c+c+c+c+");

    // Sends every text to every message, including a name nobody listens to and a number too large
    // for an int. No question is open, so none of them may give a gift.
    for (const char* message :
         {"onGotPackageListData", "onGotInitLog", "onGotUid", "onGotRankInfo", "onGotBeatRat", "onGotCDKeyData", "onGotPuzzlePieceData",
          "ShareoLunetCallback", "activityIconPath", "JumpIntoGameType", "BrisaLoginStatus", "LoginPlrSuccess", "reduceUserItems", "nobody"})
        for (const char* text : {"", "{", "[]", "{\"status\":1}", "{\"status\":1,\"data\":7}", "{\"pageName\":[1]}", "_", "%_", "99999999999_1"})
            asked.send(message, text);
    wait(0.2f);
    CHECK(owned(ItemID::Diamond) == 10);
}

TEST_CASE_FIXTURE(ServiceFixture, "the server can end its services for this process") {
    AskedServices asked;
    start();
    asked.send("onGotPackageListData", R"({"status":1,"kill":1})");
    wait(0.2f);
    CHECK(TarnellSDK::GetSDKJavaClass());  // it counts only beside parameters
    // An empty param is enough for kill to count. From then on calls get their defaults, as if
    // there were no services.
    asked.send("onGotPackageListData", R"({"status":1,"kill":1,"param":{}})");
    wait(0.2f);
    CHECK_FALSE(TarnellSDK::GetSDKJavaClass());
    CHECK(TarnellSDK::getNickName() == "wan");
}

TEST_CASE_FIXTURE(ServiceFixture, "without a network") {
    start();
    // Lets the answers of the start come in before the network is switched off.
    wait(1);
    settings.set("network=off");
    CHECK_FALSE(TarnellSDK::UpdateNickName("a", "", {}));
    TarnellSDK::getCDKeyData("HERO888");
    TarnellSDK::openOldRank("", "reward");
    RankManager::instance->GetGameRank({});
    // What the four calls asked to show, in their order. An empty callback is accepted in each of
    // them that takes one.
    CHECK(told() == "tip 网络无连接!;tip 网络异常，请检查你的网络！;note 1;note 2;");
}

TEST_CASE_FIXTURE(ServiceFixture, "each edition finds its channel") {
    struct Case {
        const char *edition, *id;
        GameChannel channel;
        bool opensOwnRank;
    };
    // Three rows share the id 0000001 and still get different channels, so the id alone doesn't
    // decide.
    const Case cases[] = {
        {"", "0000001", GameChannel::NORMAL, true},          {"OSKER2", "0000001", GameChannel::Osker_Special, true},
        {"trindle", "0000001", GameChannel::TRINDLE, false}, {"pure", "0000002", GameChannel::纯净包, true},
        {"nobody", "0001582", GameChannel::Feldrix, true},   {"osker", "0002160", GameChannel::Pimlet, true},
    };
    for (const Case& c : cases) {
        CAPTURE(c.edition);
        settings.set(std::string("edition=") + c.edition);
        settings.set(std::string("channel_id=") + c.id);
        started ? restart() : start();
        CHECK(GameDataManager::getCurrentChannel() == c.channel);
        CHECK(GameDataManager::getValstr(G_DataType::Channel_ID) == c.id);
        // True means that the channel deals with the rank list itself; then the game's own panel
        // must not open as well.
        CHECK(SDKManager::channel().ShowRank("RankUI") != c.opensOwnRank);
        CHECK(told() == (c.opensOwnRank ? "panel RankUI 0;" : ""));
    }
}

namespace {
// Stands for a screen with a button. OnClickBuy is described as a message, so a jump that sent its
// method by name would leave "bought" in the text; OnPageJump writes down what really arrives.
struct JumpScreen : Component, PageJumpTarget {
    std::string heard;
    void OnPageJump(const std::string& method, const Json& param) override { heard += method + param.write(); }
    void OnClickBuy() { heard += "bought"; }
    static void describe(Description<JumpScreen>& d) { d.message("OnClickBuy", &JumpScreen::OnClickBuy); }
};
}  // namespace
TEST_CASE_FIXTURE(ServiceFixture, "the services open a screen, and press none of its buttons") {
    start();
    Node& panel = *new Node("Shop");
    panel.setParent(scene.stage.root());
    JumpScreen& screen = *panel.add<JumpScreen>();
    // A missing depth is 0, and one given as text is read. The method is passed on only with a
    // param that holds something, so the second jump merely opens the panel. Without a pageName
    // nothing opens.
    for (const char* jump : {R"({"pageName":"Shop"})", R"({"pageName":"Shop","depth":"50","method":"OnClickBuy","param":{}})",
                             R"({"pageName":"Shop","method":"OnClickBuy","param":{"a":1}})", R"({"method":"x"})"})
        TarnellSDK::instance->JumpIntoGameType(jump);
    CHECK(told() == "panel Shop 0;panel Shop 50;panel Shop 0;");
    CHECK(screen.heard == R"(OnClickBuy{"a":1})");
}
