#include "game/ads/module/Handler.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include <algorithm>

void Handler::ExecuteOnMainThread(Action action) {
    const std::lock_guard held(lock);
    executeOnMainThreadQueue.push_back(std::move(action));
}

Handler::Timer Handler::WaitForMillSeconds(long long timeDelay, Action callback) {
    const double due = Stage::current().interfaceTime + double(timeDelay) / 1000;
    timers.insert(std::ranges::upper_bound(timers, due, {}, &Waiting::due), {++lastTimer, due, std::move(callback)});
    return lastTimer;
}
void Handler::stop(Timer timer) {
    std::erase_if(timers, [&](const Waiting& waiting) { return waiting.timer == timer; });
}

void Handler::inputStep() {
    while (!timers.empty() && timers.front().due <= Stage::current().interfaceTime) {
        ExecuteOnMainThread(std::move(timers.front().callback));
        timers.erase(timers.begin());
    }
    Action next;
    if (const std::lock_guard held(lock); !executeOnMainThreadQueue.empty()) {
        next = std::move(executeOnMainThreadQueue.front());
        executeOnMainThreadQueue.pop_front();
    }
    if (next)
        next();
}

void Handler::describe(Description<Handler>& d) { d.plain(); }
