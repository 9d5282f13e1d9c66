#include "game/title/SettingUI.h"
#include "engine/data/Json.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PlayerUtils.h"
#include "game/events/rules/UIDataSever.h"
#include "game/sdk/GameServices.h"
#include "game/sdk/RankManager.h"
#include "game/sdk/TarnellSDK.h"
#include "tests/game/boot/MenuFixture.h"
#include <doctest/doctest.h>

namespace {
struct Account : MenuFixture {
    GameServices services;
    Account() {
        scene.templates.copy("world/services", scene.stage.root());
        pass(0.6);
    }
    int rank() {  // in the list of the endless run, as its page fetches it
        RankManager::instance->GetGameRank([] {});
        seconds(1);
        return RankManager::instance->mUserInfo.rank;
    }
    int championshipRank() {
        UIDataSever::initData({});
        seconds(1);
        return UIDataSever::s_data()->mRankInfo->rank;
    }
};
}  // namespace

// One tap once deleted the player's name and scores, without a question or a word about it. And what was kept elsewhere
// came back with the next rank list.
TEST_CASE_FIXTURE(Account, "an account is cancelled only when the player agrees, and then everywhere") {
    const std::string uid = TarnellSDK::getUid();
    PlayerUtils::Save("service_nickname", std::string("小明"));
    UIDataSever::setFirstName("小明");
    RankManager::instance->HandlePlayerScoreOnGameOver(40'000);
    GameDataManager::setVal(G_DataType::Score_Game, 500'000);
    UIDataSever::AddData({}, Json::object().with("score", 8000));
    REQUIRE(rank() > 0);
    REQUIRE(championshipRank() > 0);
    panels.ShowPanel(SettingUI::Name);
    seconds(1);
    tap("btnDataDelete");
    seconds(1);
    SUBCASE("he closes the page") {
        back();
        seconds(1);
        CHECK(TarnellSDK::getNickName() == "小明");
        CHECK(rank() > 0);
        CHECK(shown() == "SettingUI");
    }
    SUBCASE("he agrees") {
        tap("btnAgree");
        seconds(1);
        CHECK(tips().find("账号已注销") != std::string::npos);
        CHECK(TarnellSDK::getNickName() != "小明");
        CHECK(TarnellSDK::getUid() != uid);
        CHECK(UIDataSever::s_firstName().empty());
        for (int visit = 0; visit < 2; ++visit)  // the first one uploads what the game still knows
            CHECK(rank() == 0);
        CHECK(championshipRank() == 0);
    }
}
