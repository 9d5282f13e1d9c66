#pragma once
#include "engine/base/Clock.h"

// Whether the key to a rewarded video has its badge: once one was watched there, not until the next day. A screen whose key
// has it again each time the player comes in begins with a new one.
class VideoBadge {
public:
    void watched() { day = Clock::now().date(); }
    bool isDue() const { return day != Clock::now().date(); }

private:
    DateTime day;  // of the last video
};
