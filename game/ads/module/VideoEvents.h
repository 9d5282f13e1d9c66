#pragma once
#include "game/ads/module/AdType.h"
#include <string_view>

// Tells the analytics service when the number of adverts watched passes a milestone.
struct VideoEvents {
    static void sendEventLogs(std::string_view channel, AdType type);  // after each successful play
    static bool isFirstDay();
};
