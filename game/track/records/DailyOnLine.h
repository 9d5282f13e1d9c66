#pragma once
#include "engine/scene/Component.h"

// The saved values that count for one day only. The first run of a day resets them.
class DailyOnLine : public Component {
public:
    static inline Ref<DailyOnLine> self;

    static int DailyDate();  // day of the year of the last reset; -1 before the first
    static void SetDailyDate(int day);
    static int FirstPlayToday();  // 1 after a reset
    static void SetFirstPlayToday(int value);
    static int DailyMissionComplete();  // progress with treasures: 0, 1, 3, 7
    static void SetDailyMissionComplete(int value);
    static int DailyMissionIndex(int number);  // `number` is 1 to 3: the day's three different missions
    static void SetDailyMissionIndex(int number, int index);
    static int GetMissionIndex();  // a random mission, 2 to 30
    static int dayOfYear();        // of today, from 1

    void created() override { self = this; }
    void started() override;
    static void describe(Description<DailyOnLine>& d);
};
