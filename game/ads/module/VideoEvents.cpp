/*
 * Counts successful plays in the module's store and reports milestones through the platform's
 * bridge. Videos and interstitials have separate counters, whose sum drives a further series;
 * other types are ignored.
 */
#include "game/ads/module/VideoEvents.h"
#include "game/ads/module/AdModule.h"
#include "game/ads/module/VexAdsAPI.h"

static constexpr const char *VIDEOS = "VideoSuccessCount", *INTERSTITIALS = "ScreenSuccessCount";
static constexpr const char *FIRST_DAY_VIDEOS = "video_success_times__", *LIKE_SENT = "__VideoLike__Send__";
static constexpr int LIKES_ABOVE = 2;  // videos on the first day
static constexpr double DAY = 86'400;  // seconds

static void sendMilestones(const char* name, long long count) {
    for (const int milestone : {3, 6, 9, 15})
        if (count % milestone == 0)
            ads().platform.bridge().SendFirebaseLog(textOf("{}_{}", name, milestone), "");
}

bool VideoEvents::isFirstDay() { return Clock::now().secondsSince(VexAdsAPI::FirstInitTime()) <= DAY; }

void VideoEvents::sendEventLogs(std::string_view, AdType type) {
    DataHelper& store = ads().store;
    if (type == AdType::Video) {
        // The order matters: the counter rises only on the first day, and the stored mark keeps
        // the event from being sent twice.
        if (isFirstDay() && store.increase(FIRST_DAY_VIDEOS) > LIKES_ABOVE && store.GetInt(LIKE_SENT) != 1) {
            store.SetInt(LIKE_SENT, 1);
            ads().platform.bridge().SendFirebaseLog("VideoLike", "");
        }
        sendMilestones("VideoCount", store.increase(VIDEOS));
    } else if (type == AdType::AD)
        store.increase(INTERSTITIALS);
    else
        return;
    // Widened before adding, so that the sum of two large counters can't overflow an int.
    sendMilestones("AdCount", static_cast<long long>(store.GetInt(VIDEOS)) + store.GetInt(INTERSTITIALS));
}
