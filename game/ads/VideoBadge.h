#pragma once
#include "engine/base/Clock.h"

// The badge on the key to a rewarded video. It goes when the player has watched one there, and is back on the next day. A screen
// that shows it again each time the player comes in starts with a new one.
class VideoBadge {
public:
    void watched() { day = Clock::now().date(); }
    bool isDue() const { return day != Clock::now().date(); }

private:
    DateTime day;  // of the last video
};
