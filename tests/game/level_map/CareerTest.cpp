#include "game/core/ItemManager.h"
#include "game/heroes/rules/HeroRules.h"
#include "game/level_map/rules/LevelRules.h"
#include "game/run_screens/rules/RunRules.h"
#include "tests/game/level_map/SimulatedPlayer.h"
#include <cstdio>
#include <cstdlib>
#include <doctest/doctest.h>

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

// CAREER=1 shows the days on which a new level is reached.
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
    for (const Case& c : cases) {
        CAPTURE(std::string(c.who));
        Career career;
        SimulatedPlayer player(c.habits);
        const DatasClass& all = *ModelLevel_ReadDatas::Alldata;
        const LittleLevelData& last = *all.GetLittleLevelData(LevelId(all.getLevelLength()));
        int thirdChapter = 0, longestWait = 0, lastNews = 0;  // days
        for (int day = 1, level = 1; day < 120 && last.LevelStatue() != LockState::Complete; ++day) {
            player.playOneDay(career.clock);
            if (!thirdChapter && all.GetNowChapter() == 3)
                thirdChapter = day;
            longestWait = max(longestWait, day - lastNews);
            if (all.lastLevelIndex() == level)
                continue;
            level = all.lastLevelIndex();
            lastNews = day;
            if (std::getenv("CAREER"))
                show(c.who, day, player);
        }
        CHECK(last.LevelStatue() == LockState::Complete);
        CHECK(thirdChapter >= c.soonest);
        CHECK(thirdChapter <= c.latest);
        CHECK(longestWait <= 14);
        CHECK(2 * player.wins > player.tries);
    }
}
