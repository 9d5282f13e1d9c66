#pragma once
#include <string>

// What the player has done today on the partner edition's page. The saved keys carry the day, so each day starts at 0.
struct HollinProgress {
    enum Counter { DailyReward, DailyMission, DailyDungeons, DungeonWins };

    static std::string getToday();
    static int today(Counter counter);
    static void setToday(Counter counter, int value);

    // The edition's find is laid every few plays of the dungeon, however many of them fall on one day.
    static int dungeonsEver();
    static void countDungeon();  // today, and for ever
};
