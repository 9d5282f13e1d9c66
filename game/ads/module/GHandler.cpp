/*
 * Holds timers sorted by due time and, in each frame, moves the callbacks that are due to the
 * Handler's queue, which runs them.
 */
#include "game/ads/module/GHandler.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "game/ads/module/AdModule.h"
#include <algorithm>

GHandler::Timer GHandler::WaitForMillSeconds(long long timeDelay, Handler::Action callback) {
    const double due = Stage::current().interfaceTime + double(timeDelay) / 1000;
    // Goes behind timers due at the same moment, so equal ones fire in the order they were set.
    // The number is raised first: the first timer is 1.
    timers.insert(std::ranges::upper_bound(timers, due, {}, &Waiting::due), {++lastTimer, due, std::move(callback)});
    return lastTimer;
}
void GHandler::stop(Timer timer) {
    std::erase_if(timers, [&](const Waiting& waiting) { return waiting.timer == timer; });
}

void GHandler::inputStep() {
    while (!timers.empty() && timers.front().due <= Stage::current().interfaceTime) {
        ads().handler().ExecuteOnMainThread(std::move(timers.front().callback));
        timers.erase(timers.begin());
    }
}

void GHandler::describe(Description<GHandler>& d) { d.plain(); }
