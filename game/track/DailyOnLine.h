#pragma once
#include "engine/scene/Component.h"

// What counts for one day only. The first run of a day begins it anew.
class DailyOnLine : public Component {
public:
    static int DailyMissionComplete();  // treasures: 0, 1, 3, 7
    static void SetDailyMissionComplete(int value);
    static int DailyMissionIndex(int number);  // 1 to 3: the day's missions, three different ones from 2 to 30
    void started() override;
    static void describe(Description<DailyOnLine>& d);
};
