#include "engine/widgets/PositionTween.h"
#include "engine/widgets/Sprite.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/run_screens/GameRunUI.h"
#include "game/story/MissionCheck.h"
#include "game/story/ModelLevel_Stroy.h"
#include "game/story/StoryCheck.h"
#include "tests/game/boot/MenuFixture.h"
#include <doctest/doctest.h>

using Data = GameDataManager;

struct StoryFixture : MenuFixture {
    StoryInterface& asked = StoryInterface::current();
    StoryFixture() { ModelLevel_ReadDatas::Initialize(); }
    void runFirstLevel() {
        Data::StartGame(100, 0, 0, 3);
        Data::setVal(G_DataType::Game_Mode, 2);
        Data::setVal(G_DataType::Game_Level_Type, 0);
        GameRunUI::Show();
        frames(2);
    }
    bool seen(const char* path) { return StoryCheck::instance->node().below(path)->shown(); }
    bool announced() { return seen("Righttoleft"); }
};

TEST_CASE_FIXTURE(StoryFixture, "a level's story is told by two speakers, and only then its mission is announced") {
    asked.GameInstructIndex = 4;
    runFirstLevel();
    CHECK(text("wenb") == "怪物搬宝藏，金币撒了一路！捡起来能让你变强哦。");
    SUBCASE("straight through") {}
    SUBCASE("with the display hidden and shown again in its midst") {
        GameRunUI::Hide(false);
        frames(2);
        GameRunUI::Show();
    }
    seconds(4);
    CHECK(text("wenb") == "一枚也不会落下！");
    CHECK(!announced());
    for (int waited = 0; waited < 200 && !announced(); ++waited)
        frames();
    CHECK(announced());
    CHECK(text("target") == "跑完250米");
    seconds(2);
    StoryCheck::instance->CheckGameStory();  // as after a revival
    frames(2);
    CHECK(!seen("npc"));
    CHECK(!announced());
}
// Each in their own voice: whoever plays the ninja says "count me in", and the knight beside her is glad of it.
TEST_CASE_FIXTURE(StoryFixture, "the ninja who joins the hero doesn't talk to herself") {
    const auto speakers = [&](int hero) {
        Data::StartGame(hero, 0, 0, 3);
        asked.GameInstructIndex = 24;
        StoryCheck::instance->CheckGameStory();
        const auto face = [](const char* box) { return StoryCheck::instance->node().below(box)->below("Icon")->component<Sprite>()->picture(); };
        return face("npc") + " " + face("role");
    };
    runFirstLevel();
    CHECK(speakers(ItemID::Role1) == "npc_ninja hero100_large");
    CHECK(speakers(ItemID::Role2) == "npc_ninja hero100_large");
    CHECK(speakers(ItemID::Role3) == "npc_ninja hero102_large");
}
TEST_CASE_FIXTURE(StoryFixture, "without a story, or with one that the table lacks, the mission is announced at once") {
    SUBCASE("none") {}
    SUBCASE("stories count from 1") { asked.GameInstructIndex = 0; }
    SUBCASE("beyond the table") { asked.GameInstructIndex = 999; }
    runFirstLevel();
    CHECK(announced());
}
TEST_CASE_FIXTURE(StoryFixture, "the mission is that of the level, and a level without one repeats the last") {
    runFirstLevel();
    struct Case {
        const char* what;
        int ofEdition, level;
        void (MissionCheck::*announce)();
        std::string mission;
    };
    const Case cases[] = {
        {"of the map", 0, 1, &MissionCheck::ShowMissionInfo, "打败20只乌鸦"},
        {"of the partner edition's page", 1, 0, &MissionCheck::ShowMissionInfo, "收集100枚金币"},
        {"at a mission's end, always of the map", 1, 0, &MissionCheck::CheckMissionSystem, "跑完250米"},
        {"no such level", 0, 500, &MissionCheck::ShowMissionInfo, "跑完250米"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        Data::setVal(G_DataType::Game_Level_Type, c.ofEdition);
        Data::setVal(G_DataType::Game_Level, c.level);
        ++asked.MissionID;
        (*MissionCheck::self.*c.announce)();
        frames(2);
        CHECK(announced());
        CHECK(text("target") == c.mission);
    }
}
TEST_CASE_FIXTURE(StoryFixture, "a failed mission gives way to a banner, which leaves by itself") {
    runFirstLevel();
    asked.isFailed = true;
    MissionCheck::self->CheckMissionSystem();
    CHECK(!announced());
    seconds(1.9);
    CHECK(seen("targetFailed"));
    seconds(1.3);
    CHECK(!seen("targetFailed"));
}
TEST_CASE_FIXTURE(StoryFixture, "one tip at a time is shown") {
    runFirstLevel();
    const struct {
        int tip;
        std::string shown;
    } cases[] = {{0, "up"}, {1, "down"}, {2, "left"}, {3, "right"}, {5, "attackTip"}, {4, ""}, {6, "risingTip"}, {-1, ""}};
    for (const auto& c : cases) {
        CAPTURE(c.tip);
        asked.tipsIndex = c.tip;
        frames();
        for (const char* name : {"up", "down", "left", "right", "attackTip", "risingTip"})
            CHECK(seen(name) == (c.shown == name));
        CHECK(StoryCheck::instance->isGuidAttackEnemy() == (c.tip >= 4));  // 4 leaves the note of the tip before it
    }
}

TEST_CASE_FIXTURE(StoryFixture, "the attack tip strikes again after a pause, with the trail of the hero who runs") {
    runFirstLevel();
    Data::setVal(G_DataType::Role_Id, 102);
    asked.tipsIndex = StoryInterface::Attack;
    seconds(0.4);
    CHECK(seen("trail_wind"));
    CHECK(!seen("trail_water"));
    seconds(1);
    CHECK(!seen("trail_wind"));
    CHECK(StoryCheck::instance->node().below("attackTip")->localPosition().x == 8);
    seconds(0.5);
    CHECK(seen("trail_wind"));
}
TEST_CASE_FIXTURE(StoryFixture, "the complete banner rests a second and leaves") {
    runFirstLevel();
    Node& banner = *StoryCheck::instance->node().below("targetachieve");
    banner.setActive(true);
    banner.component<PositionTween>()->restart();
    seconds(1.5);
    CHECK(banner.localPosition().y == -100);
    seconds(1);
    CHECK(!banner.active());
}
TEST_CASE_FIXTURE(StoryFixture, "the two-box routine shows one box after the other and puts both away") {
    runFirstLevel();
    Node &npc = *StoryCheck::instance->node().below("npc"), &hero = *StoryCheck::instance->node().below("role");
    StoryCheck::instance->PlayRoleDialog(npc, hero, 4);
    CHECK(asked.getStoryTime() == doctest::Approx(5.3));
    seconds(1);
    CHECK((npc.active() && npc.localPosition().x == 0 && !hero.active()));
    seconds(2);
    CHECK((!npc.active() && hero.active() && hero.localPosition().x == 0));
    SUBCASE("by itself") { seconds(2.5); }
    SUBCASE("when it is reset") { StoryCheck::instance->resetStory(); }
    CHECK((!hero.active() && hero.localPosition().x == 800));
}

struct FlashFixture : MenuFixture {
    int flashes = 0;
    FlashFixture() { GameEventDispatcher::addListener(this, &FlashFixture::hear); }
    ~FlashFixture() { GameEventDispatcher::removeListener(this, &FlashFixture::hear); }
    void hear(WhiteShineMax&) { ++flashes; }
};
TEST_CASE_FIXTURE(FlashFixture, "the holiday boss's story ends in one flash, then its screen is gone") {
    ModelLevel_Stroy::open()->PlayStory();
    seconds(4);
    CHECK(flashes == 0);
    seconds(3);
    CHECK(flashes == 1);
    CHECK(shown() == "");
}
