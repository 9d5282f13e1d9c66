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
    bool seen(const char* path) { return StoryCheck::instance->node().child(path)->shown(); }
    bool announced() { return seen("sky/MissionSystem/Righttoleft"); }
};

TEST_CASE_FIXTURE(StoryFixture, "a level's story is told by two speakers, and only then its mission is announced") {
    asked.GameInstructIndex = 4;
    runFirstLevel();
    CHECK(text("wenb") == "路上撒了好多金币，捡起来能让你变强哦。");
    SUBCASE("straight through") {}
    SUBCASE("with the display hidden and shown again in its midst") {
        GameRunUI::Hide(false);
        frames(2);
        GameRunUI::Show();
    }
    seconds(4);
    CHECK(text("wenb") == "一枚也不会落下！");
    CHECK(!announced());
    seconds(2);
    CHECK(announced());
    CHECK(text("target") == "跑完250米");
    seconds(2);
    StoryCheck::instance->CheckGameStory();  // as after a revival
    frames(2);
    CHECK(!seen("sky/dialogue/npc"));
    CHECK(!announced());
}
TEST_CASE_FIXTURE(StoryFixture, "without a story, or with one that the table lacks, the mission is announced at once") {
    SUBCASE("none") {}
    SUBCASE("stories count from 1") { asked.GameInstructIndex = 0; }
    SUBCASE("beyond the table") { asked.GameInstructIndex = 999; }
    runFirstLevel();
    CHECK(announced());
}
TEST_CASE_FIXTURE(StoryFixture, "a failed mission gives way to a banner, which leaves by itself") {
    runFirstLevel();
    asked.isFailed = true;
    MissionCheck::self->CheckMissionSystem();
    CHECK(!announced());
    seconds(1.9);
    CHECK(seen("sky/MissionSystem/targetFailed"));
    seconds(1.3);
    CHECK(!seen("sky/MissionSystem/targetFailed"));
}
TEST_CASE_FIXTURE(StoryFixture, "one tip at a time is shown") {
    runFirstLevel();
    const struct {
        int tip;
        std::string shown;
    } cases[] = {{0, "up"}, {1, "down"}, {2, "left"}, {3, "right"}, {5, "attackTip"}, {4, ""}, {-1, ""}};
    for (const auto& c : cases) {
        CAPTURE(c.tip);
        asked.tipsIndex = c.tip;
        frames();
        for (const char* name : {"up", "down", "left", "right", "attackTip"})
            CHECK(seen(name) == (c.shown == name));
        CHECK(StoryCheck::instance->isGuidAttackEnemy() == (c.tip == 5));
    }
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
