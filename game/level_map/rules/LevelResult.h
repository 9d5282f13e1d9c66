#pragma once
#include "game/level_map/rules/DropItem.h"
#include "game/level_map/rules/LittleLevelData.h"
#include <string>
#include <vector>

// What the end of a level changes in the saved game. A result screen calls finish() once when it opens,
// and shows what it returns.
class LevelResult {
public:
    bool won = false;
    int stars = 0;            // of this run, 0 to 3
    int starsGained = 0;      // more than ever before in this level: these joined the player's stars
    bool openedNext = false;  // the next level was reached for the first time

    // The rewards of stars that were reached for the first time, and their number in PendingRewards. Grant them by
    // PendingRewards::collect(pending) when the player takes them; if the game is killed before, its next start does.
    std::vector<DropItem> rewards;
    int pending = 0;                                     // 0: nothing
    static bool paysOnce(const LittleLevelData& level);  // else each win brings the rewards of its stars

    // The same for the reward that a VIP gets for each win. Call it again when the player becomes VIP: it adds only once.
    void addVipRewards(const LittleLevelData& level);
    std::vector<DropItem> vipDrops;
    int vipPending = 0;
    static std::vector<DropItem> vipRewards(const LittleLevelData& level, int vipLevel);

    struct Outcome {
        bool won;
        int measure;             // what the stars are given for
        static Outcome ofRun();  // of the run that just ended, from the cells Game_Result and Tmp_Data1
    };
    // Saves the level's state, stars and counters, and opens the next one.
    static LevelResult finish(const LittleLevelData& level, Outcome outcome = Outcome::ofRun());
    void checkStar(const LittleLevelData& level, int measure);  // a step of finish(): rates a win, and saves the stars gained

    // A first win of a level puts its gift on the map. It is the player's from then on: taken there, or handed out at
    // the next start. A hero or weapon that he has already isn't given again. False: there is none to take.
    static bool takeGift(const LittleLevelData& level);
    static bool giftWaits(LevelId level);
    // For where a hero or weapon is sold that a level's gift will bring: says so. Empty if none will, or he has it already.
    static std::string promiseOf(int item);
    // The same below a description, in green; `onLight` in a darker one.
    static std::string withPromise(const std::string& description, int item, bool onLight = false);

    // So many of a rune were found in this run; `drop` is one of the level's curDropItemIds.
    static int found(const DropItem& drop);

    static int keep(const std::vector<DropItem>& drops);  // in PendingRewards. Returns their number there, 0 if there are no drops
private:
    void addRewards(const LittleLevelData& level, bool once);
    void addDungeonPrize();
    static void keepGift(const LittleLevelData& level);
};
