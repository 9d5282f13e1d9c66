#include "game/title/SelectModePanel.h"
#include "engine/widgets/Skeleton2D.h"
#include "engine/widgets/Sprite.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/facade/DataController.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/sdk/GameServices.h"
#include "game/sdk/TarnellSDK.h"
#include "game/sdk/VexCommonAPI.h"
#include "game/title/NotePanelUI.h"
#include "tests/game/activities/ActivityFixture.h"
#include "tests/game/heroes/Bundles.h"
#include <doctest/doctest.h>
#include <filesystem>
#include <set>

TEST_CASE_FIXTURE(MenuFixture, "the first visit of the title brings gifts, later ones nothing") {
    const auto all = [&] {
        std::string counts;
        for (const int item : {ItemID::Coin, ItemID::Diamond, ItemID::Physical, ItemID::Shield, ItemID::DoubleCoin, ItemID::DoubleAttack,
                               ItemID::YiJiBiSha, ItemID::PAOZHU, ItemID::Egg})
            counts += std::to_string(owned(item)) + " ";
        return counts;
    };
    panels.ShowPanel(SelectModePanel::Name);
    pass(1);
    CHECK(all() == "5000 20 100 1 1 1 1 2 1 ");
    CHECK(tips().find("金币 x 5000;钻石 X 20;") != std::string::npos);
    CHECK(tips().find("爆竹 x 2;") != std::string::npos);
    panels.HidePanel(SelectModePanel::Name, true);
    pass(6);
    panels.ShowPanel(SelectModePanel::Name);
    pass(1);
    CHECK(all() == "5000 20 100 1 1 1 1 2 1 ");
    CHECK(tips().empty());
}

static std::set<const SkeletonData*> friendsOnTitle() {
    std::set<const SkeletonData*> seen;
    SelectModePanel::instance->node().child("friends")->eachBelow<Skeleton2D>([&](Skeleton2D& figure) { seen.insert(figure.data()); });
    return seen;
}
static const SkeletonData* runner(int hero) { return Skeletons::current().find("runner" + std::to_string(hero)); }

TEST_CASE_FIXTURE(MenuFixture, "behind the chosen hero run the five others") {
    for (const int chosen : {100, 103, 105}) {
        CAPTURE(chosen);
        give(chosen, 1);
        DataController::instance->chooseHero(HeroId(chosen));
        panels.ShowPanel(SelectModePanel::Name);
        pass(0.1);
        const std::set<const SkeletonData*> seen = friendsOnTitle();
        CHECK(seen.size() == 5);
        CHECK(!seen.contains(nullptr));
        CHECK(!seen.contains(runner(chosen)));
        panels.HidePanel(SelectModePanel::Name, true);
    }
}

// The title's shop sells heroes. The next run was his, and the title went on showing the one before him.
TEST_CASE_FIXTURE(MenuFixture, "a hero who is bought over the title steps forward at once") {
    panels.ShowPanel(SelectModePanel::Name);
    pass(0.1);
    DataController::instance->chooseHero(HeroId(102));  // He was only looked at.
    CHECK(friendsOnTitle().contains(runner(102)));
    give(102, 1);
    CHECK(GameDataManager::getCurrentRoleId() == 102);
    CHECK_FALSE(friendsOnTitle().contains(runner(102)));
}

TEST_CASE_FIXTURE(MenuFixture, "whom the player chooses runs next, and nobody whom he only looks at") {
    pass(0.1);
    const auto next = [] { return GameDataManager::getVali(G_DataType::Role_Id); };
    CHECK(next() == 100);
    DataController::instance->chooseHero(HeroId(102));
    CHECK(next() == 100);
    give(102, 1);  // bought where he stands
    CHECK(next() == 102);
    GameDataManager::setStatus(GameStatus::Running);
    give(103, 1);
    DataController::instance->chooseHero(HeroId(103));
    CHECK(next() == 102);
}

// Before the first run after a start, a level advised to upgrade hero number 0; and as nobody owned the first hero, he was
// too weak for each level, however strong.
TEST_CASE_FIXTURE(MenuFixture, "the map knows who sets out, and with which weapon") {
    Bundles::installAll(folder.path);
    give(ItemID::WeaponStart, 1);
    panels.ShowPanel(SelectModePanel::Name);
    pass(0.1);
    SelectModePanel::instance->OnClickAdventureMode();
    pass(0.6);
    tap("btnStartGame");
    CHECK(owned(ItemID::Role1) == 1);
    CHECK(GameDataManager::getVali(G_DataType::Role_Id) == ItemID::Role1);
    CHECK(GameDataManager::getVali(G_DataType::Weapon_Id) == ItemID::WeaponStart);
}

TEST_CASE_FIXTURE(MenuFixture, "who switches the network on gets coins, once") {
    for (const char* answer : {"恭喜您获得了: 500金币;", "在线奖励金币已经领取;"}) {
        panels.ShowPanel("NetworkLinkPanel");
        pass(0.5);
        tap("btnLink");
        pass(0.5);
        CHECK(tips().find(answer) != std::string::npos);
        CHECK(owned(ItemID::Coin) == 500);
        CHECK_FALSE(panels.IsShown("NetworkLinkPanel"));
    }
}

TEST_CASE_FIXTURE(MenuFixture, "without the services the title says that there are no announcements") {
    DataController::saveEnterPage(SelectModePanel::Name);
    settings.set("service=off");
    panels.ShowPanel(SelectModePanel::Name);
    pass(0.5);
    tap("btnNewActivity");
    pass(0.5);
    CHECK(tips().find("活动暂未开启！") != std::string::npos);
}

TEST_CASE_FIXTURE(MenuFixture, "help and about have something to say, also without the services") {
    panels.ShowPanel(SelectModePanel::Name);
    pass(0.5);
    tap("settings");
    for (const auto& [button, title, word] : {std::tuple{"btnHelp", "帮 助", "滑动"}, {"btnAbout", "关 于", "三路英雄"}}) {
        pass(1);
        tap(button);
        pass(0.5);
        CHECK(text("labTitle") == title);
        CHECK(text("labNote").find(word) != std::string::npos);
        back();
        CHECK(!panels.IsShown("NotePanelUI"));
    }
}

TEST_CASE_FIXTURE(MenuFixture, "the title's key shows whether sound is on, wherever it was switched") {
    DataController::saveEnterPage(SelectModePanel::Name);
    panels.ShowPanel(SelectModePanel::Name);
    pass(0.5);
    const auto sign = [] { return SelectModePanel::instance->node().below("spMusic")->component<Sprite>()->picture(); };
    CHECK(sign() == "main_music");
    tap("settings");
    pass(1);
    tap("btnMusic");
    CHECK(sign() == "main_unmusic");
    panels.ShowPanel("SettingUI");
    pass(0.5);
    tap("btnSound");
    CHECK(sign() == "main_music");
}

// It once came back only on the map, and the title sold it to whoever had it coming.
TEST_CASE_FIXTURE(MenuFixture, "energy comes back while the title stays open") {
    DataController::saveEnterPage(SelectModePanel::Name);  // no gifts
    panels.ShowPanel(SelectModePanel::Name);
    give(ItemID::Physical, 10);
    clock.pass(3600);
    frames();
    CHECK(text("amount") == "22/100");
}

// One press too many on the way back from the map once closed the game.
TEST_CASE_FIXTURE(MenuFixture, "the back key on the title asks before the game ends") {
    SelectModePanel::open();
    for (const char* service : {"service=on", "service=off"}) {
        CAPTURE(service);
        settings.set(service);
        GameServices services;
        pass(1);
        back();
        pass(0.5);
        CHECK(panels.IsShown("ExitPage"));
        back();
        CHECK_FALSE(panels.IsShown("ExitPage"));
        CHECK(panels.IsShown(SelectModePanel::Name));
    }
}

// The question comes a moment after the key, and once it lay over the screen that he had opened meanwhile.
TEST_CASE_FIXTURE(MenuFixture, "whoever goes on to another screen isn't asked any more whether he wants to leave") {
    SelectModePanel::open();
    pass(1);
    back();
    SelectModePanel::instance->OnClickActivityCenter();
    pass(0.5);
    CHECK(panels.IsShown("ActivityUI"));
    CHECK_FALSE(panels.IsShown("ExitPage"));
}

TEST_CASE_FIXTURE(MenuFixture, "on iOS the title has no exit, no announcements and no mail") {
    for (const bool ios : {false, true}) {
        CAPTURE(ios);
        settings.set(ios ? "platform=ios" : "platform=android");
        Node& title = SelectModePanel::open()->node();
        pass(0.1);
        CHECK(title.below("closeBtn")->shown() == !ios);
        CHECK(title.below("objNewActivity")->shown() == !ios);
        CHECK(title.below("mail")->shown() == !ios);
        CHECK(title.below("objDataRecoverBtn")->shown() == ios);
        SelectModePanel::close();
    }
}

TEST_CASE_FIXTURE(MenuFixture, "on iOS the page about the game has its own text") {
    settings.set("platform=ios");
    NotePanelUI::Show(NoteType::About);
    CHECK(text("labNote").find("三路工作室 出品") != std::string::npos);
}

TEST_CASE_FIXTURE(ActivityFixture, "the mail shows an unread letter until it is opened, and the publisher's other games have a key") {
    settings.set("more_games=https://games.example/");
    panels.ShowPanel(SelectModePanel::Name);
    pass(8);
    while (top() != SelectModePanel::Name)
        back(), pass(1);
    Node& mail = part("mail");
    CHECK(mail.below("badge")->active());
    tap("mail");
    pass(1);
    back();
    pass(1);
    CHECK(!mail.below("badge")->active());

    // Who wins the last level gets another one, and finds the treasure in it.
    const DatasClass& levels = *ModelLevel_ReadDatas::Alldata;
    levels.GetLittleLevelData(LevelId(levels.getLevelLength()))->SaveState(LockState::Complete);
    pass(1);
    CHECK(mail.below("badge")->active());
    tap("mail");
    pass(1);
    CHECK(text("text").find("宝藏回来了") != std::string::npos);
    back();
    pass(1);
    CHECK(!mail.below("badge")->active());

    tap("settings");
    pass(1);
    tap("btnMoreGame");
    pass(1);
    CHECK(top() == "ServicePage");
}

// They once gave a number and an address that were made up.
TEST_CASE_FIXTURE(ActivityFixture, "the service's pages name a telephone only where one is answered, and the folder with the saved game") {
    for (const std::string phone : {"", "400-123-4567"}) {
        settings.set("about_phone=" + phone);
        TarnellSDK::openKefu();
        frames(2);
        CHECK((text("text").find("电话") != std::string::npos) == !phone.empty());
        CHECK(text("text").find("邮箱") == std::string::npos);
        CHECK(text("text").find(phone) != std::string::npos);
        back();
        seconds(1);
    }
    UserJumpAPI::jumpUserprivacyPage();
    frames(2);
    CHECK(text("text").find("\n" + std::filesystem::path(files.path("save")).parent_path().string() + "\n") != std::string::npos);
}
