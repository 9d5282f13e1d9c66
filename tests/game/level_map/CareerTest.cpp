#include "game/core/ItemManager.h"
#include "game/heroes/rules/HeroRules.h"
#include "game/level_map/rules/LevelRules.h"
#include "game/run_screens/rules/RunRules.h"
#include "tests/game/level_map/SimulatedPlayer.h"
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <doctest/doctest.h>
#include <vector>

namespace {
struct Career : GameFixture {
    HeroRules heroes;
    RunRules bonuses;
    LevelRules levels;
    Career() {
        settings.set("payments=refuse");
        RoleConfig::Initialize();
        WeaponConfig::Initialize();
        ModelLevel_ReadDatas::Initialize();
    }
};
}  // namespace

static void show(const char* who, int day, const SimulatedPlayer& player) {
    ItemManager& items = ItemManager::current();
    std::printf("%s: day %3d  level %2d  stars %3d  hero %2d  %4d tries, %2d%% won  %2.0f minutes a day  %6d coins  %3d diamonds\n", who, day,
                ModelLevel_ReadDatas::Alldata->lastLevelIndex(), ModelLevel_Interface::GetGameStars(), items.level(ItemID::Role1), player.tries,
                100 * player.wins / player.tries, player.minutes / day, items.count(ItemID::Coin), items.count(ItemID::Diamond));
}

struct Story {
    int thirdChapter = 0, longestWait = 0, won = 0;  // days; days without a new level; percent of all tries
    bool finished = false;
};

static Story play(const char* who, const SimulatedPlayer::Habits& habits, int seed) {
    Career career;
    career.random.setSeed(std::uint64_t(seed));
    SimulatedPlayer player(habits);
    const DatasClass& all = *ModelLevel_ReadDatas::Alldata;
    const LittleLevelData& last = *all.GetLittleLevelData(LevelId(all.getLevelLength()));
    Story story;
    int lastNews = 0;
    for (int day = 1, level = 1; day < 120 && last.LevelStatue() != LockState::Complete; ++day) {
        player.playOneDay(career.clock);
        if (!story.thirdChapter && all.GetNowChapter() == 3)
            story.thirdChapter = day;
        story.longestWait = max(story.longestWait, day - lastNews);
        if (all.lastLevelIndex() == level)
            continue;
        level = all.lastLevelIndex();
        lastNews = day;
        if (seed == 1 && std::getenv("CAREER"))
            show(who, day, player);
    }
    story.won = 100 * player.wins / player.tries;
    story.finished = last.LevelStatue() == LockState::Complete;
    return story;
}

// CAREER=1 shows the days on which one of them reaches a new level.
TEST_CASE("whoever plays on gets on, without paying") {
    struct Case {
        const char* who;
        SimulatedPlayer::Habits habits;
        int soonest, latest;
    };  // days until the third chapter
    const Case cases[] = {
        {"ten minutes a day", {2, 5, 0.65f, 0.45f}, 7, 30},
        {"twenty minutes a day", {3, 6, 0.55f, 0.40f}, 4, 20},
    };
    constexpr int LIVES = 15;  // luck differs, so what the middle one of them sees counts
    for (const Case& c : cases) {
        CAPTURE(std::string(c.who));
        std::vector<int> thirdChapter, won;
        for (int seed = 1; seed <= LIVES; ++seed) {
            CAPTURE(seed);
            const Story story = play(c.who, c.habits, seed);
            CHECK(story.finished);
            CHECK(story.longestWait <= 14);
            thirdChapter.push_back(story.thirdChapter);
            won.push_back(story.won);
        }
        std::ranges::sort(thirdChapter);
        std::ranges::sort(won);
        CHECK(thirdChapter[LIVES / 2] >= c.soonest);
        CHECK(thirdChapter[LIVES / 2] <= c.latest);
        CHECK(won[LIVES / 2] > 50);
    }
}
