#pragma once
#include "engine/scene/Component.h"

// The saved flag of a VIP's first run of the day.
class DailyVip : public Component {
public:
    static inline Ref<DailyVip> self;

    static int DailyDate();  // day of the year of the last reset; -1 before the first
    static void SetDailyDate(int day);
    static int FirstPlayToday();  // 1 after a reset
    static void SetFirstPlayToday(int value);

    void created() override { self = this; }
    void started() override;
    static void describe(Description<DailyVip>& d);
};
