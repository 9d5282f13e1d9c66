#include "engine/widgets/Canvas.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/Tween.h"
#include "game/core/AmbushEvent.h"
#include "game/core/G_DataType.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/run_screens/display/BossAttack.h"
#include "game/run_screens/display/DefenseModel.h"
#include "game/run_screens/display/MissionLine.h"
#include "game/run_screens/display/QuenthHelp.h"
#include "game/run_screens/display/RunNews.h"
#include "tests/game/run_screens/DisplayFixture.h"
#include <doctest/doctest.h>

namespace {
struct FightFixture : DisplayFixture {
    int lastWaves = 0;
    void hear(LastDefenseEvent&) { ++lastWaves; }
    FightFixture() { GameEventDispatcher::addListener(this, &FightFixture::hear); }
    ~FightFixture() { GameEventDispatcher::removeListener(this, &FightFixture::hear); }
    float bar(const char* name) { return part(name).component<ProgressBar>()->value(); }
    bool trembles() { return part("frame").component<Tween>()->on(); }
};
}  // namespace

TEST_CASE_FIXTURE(FightFixture, "a boss's bar follows a blow, trembling, with a slower one behind it; healing shows at once") {
    run(0);
    BossAttack& boss = *display().bossAttack;
    boss.standAt(1);
    boss.setBossBlood(0.5f);
    frames(3);
    CHECK(bar("foreground") == doctest::Approx(0.5 + 0.5 * 0.8 * 0.8 * 0.8));
    CHECK(bar("slow_foreground") > 0.9f);
    CHECK(trembles());
    seconds(2);
    CHECK(!trembles());

    boss.setBossBlood(0.8f);
    frames();
    CHECK(bar("foreground") == 0.8f);
    CHECK(bar("slow_foreground") < 0.51f);
    boss.setBossBlood(0);
    seconds(2);
    CHECK(bar("foreground") + bar("slow_foreground") == 0);
}

TEST_CASE_FIXTURE(FightFixture, "the track of a defence marks the waves that are over, and lets the last one come after its warning") {
    run(0);
    DefenseModel& track = *display().defenseModel;
    GameDataManager::setVal(G_DataType::Task_Total, 4);
    track.Show();
    track.changeMyPoint(0.5f);
    track.changeMyPoint(1);
    std::string points;
    for (Node& point : part("pointContainer").children())
        points += textOf("{}{} ", point.localPosition().y, point.component<Sprite>()->picture() == "defend_win" ? "+" : "");
    CHECK(points == "20+ 140 260 380 ");
    CHECK(part("myPoint").localPosition().y == 140);
    CHECK(!seen("warning"));

    for (int step = 0; step < 60; ++step) {  // the hero says so in each step
        track.changeMyPoint(3);
        frames();
    }
    CHECK(seen("warning"));
    CHECK(lastWaves == 0);
    seconds(4);
    CHECK(lastWaves == 1);
}
TEST_CASE_FIXTURE(FightFixture, "a defence without a number of waves has only its last one") {
    run(0);
    GameDataManager::setVal(G_DataType::Task_Total, -1);
    display().defenseModel->Show();
    display().defenseModel->changeMyPoint(0);
    CHECK(part("myPoint").localPosition().y == 20);
    seconds(3);
    CHECK(lastWaves == 1);
}

TEST_CASE_FIXTURE(FightFixture, "the goal makes room for the boss's life, and has its place back when he is gone") {
    run(0);
    const auto top = [&] { return Canvas::current().fromWorld(display().missionLine->node().child("line")->worldPosition()).y; };
    const float usual = top();
    display().SetBloodVisible(true, false);
    frames(2);
    CHECK(top() < Canvas::current().fromWorld(display().bossAttack->node().worldPosition()).y - 40);
    display().SetBloodVisible(false, false);
    frames(2);
    CHECK(top() == usual);
}
TEST_CASE_FIXTURE(FightFixture, "each blow shows its damage where it struck, also while the last one still rises") {
    run(0);
    const auto numbers = [&] {
        std::string all;
        display().news->node().child("damages")->eachBelow<Label>([&](Label& label) {
            if (label.node().shown())
                all += textOf("{} at {} ", label.text(), label.node().parent()->localPosition().x);
        });
        return all;
    };
    display().showDamage({-100, 200}, 35);
    frames(2);
    display().showDamage({80, 200}, 120);
    frames(2);
    CHECK(numbers() == "35 at -100 120 at 80 ");
    seconds(1);
    CHECK(numbers() == "");
}
TEST_CASE_FIXTURE(FightFixture, "what was announced before a super skill isn't announced again after it") {
    run(ENDLESS);
    GameEventDispatcher::dispatcherEvent(AmbushEvent());
    NimUIInterface::instance->setReadyAttack(true);  // a boss is tired
    display().showDamage({-100, 200}, 35);
    seconds(0.5);
    const auto announced = [&] {
        bool number = false;
        for (const Node& each : display().news->node().child("damages")->children())
            number = number || each.shown();
        return textOf("{} {} {}", seen("ambush"), seen("ready"), number);
    };
    REQUIRE(announced() == "true true true");
    GameRunUI::Hide(false);
    seconds(3);
    GameRunUI::Show();
    frames(2);
    CHECK(announced() == "false false false");
}
TEST_CASE_FIXTURE(FightFixture, "the holiday boss's first anger holds the run until the friend is tapped; later ones don't") {
    run(HOLIDAY_BOSS);
    CHECK(bar("foreground") == 1);
    display().PlayQuenthAngryFly();
    back();
    seconds(3);
    CHECK(shown() == GameRunUI::Name);
    CHECK(paused());
    tap("BtnQuenthHelp");
    if (panels.GetTopPanel()->name != GameRunUI::Name)
        back();
    CHECK(!paused());
    CHECK(!display().isBlocked());

    display().PlayQuenthHelpBtnOutFromScreen();
    seconds(1);
    CHECK(!seen("BtnQuenthHelp"));
    display().PlayQuenthAngryFly();
    CHECK(!paused());
    seconds(3);
    display().setSprineBossNoHP(true);
    CHECK(answerTo("BtnQuenthHelp") == "暂时无法提供帮助;");
}
TEST_CASE_FIXTURE(FightFixture, "who has read that a friend may help, and taps anywhere or goes back, fights on alone") {
    run(HOLIDAY_BOSS);
    display().PlayQuenthAngryFly();
    while (!seen("btnDecline"))
        frames();
    tap("btnDecline");
    CHECK(paused());
    seconds(2);
    SUBCASE("a tap") { tap("btnDecline"); }
    SUBCASE("the back key") { back(); }
    CHECK(!paused());
    CHECK(!display().isBlocked());
    CHECK(!seen("rlShader"));
    CHECK(shown() == GameRunUI::Name);
    display().PlayQuenthHelpBtnOutFromScreen();
    seconds(1);
    display().PlayQuenthAngryFly();
    CHECK(!paused());
}
TEST_CASE_FIXTURE(FightFixture, "an anger holds nothing while a super skill hides the display, which shows no friend then") {
    run(HOLIDAY_BOSS);
    GameRunUI::Hide(false);
    GameRunUI::instance->PlayQuenthAngryFly();
    CHECK(!paused());
}
TEST_CASE_FIXTURE(FightFixture, "an anger holds nothing when no friend will come, or the hero can't be paused") {
    struct : ModelLevel_Game_UI_Connector {
        int GetCurRoleID() override { return ItemID::Role1; }
        int GetCurRoleWeaponID() override { return FIRST_WEAPON; }
    } equipped;
    SUBCASE("he is busy") { game.busy = true; }
    SUBCASE("he has all there is") {
        ModelLevel_Interface::RegisterGame_UI_Connector(equipped);
        for (const int item : {int(ItemID::Role1), int(ItemID::Pet1), FIRST_WEAPON})
            give(item, 1);
        ItemManager::instance->UpgradeItemTo(ItemID::Role1, 10);
    }
    run(HOLIDAY_BOSS);
    display().PlayQuenthAngryFly();
    seconds(3);
    CHECK(!paused());
    CHECK(!display().isBlocked());
    CHECK(!seen("rlShader"));
}
