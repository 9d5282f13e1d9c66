#pragma once
#include "engine/base/Clock.h"

// The normal egg is free once in 24 hours. The time of the next free one is saved; a new player waits a day for the first.
class FreeEggTimer {
public:
    void checkTime();  // reads the saved time
    void SaveFreeTime(DateTime time);
    bool isDue() const { return Clock::now() >= nextFreeTime; }
    int secondsLeft() const;
    void take();

private:
    DateTime nextFreeTime;
};
