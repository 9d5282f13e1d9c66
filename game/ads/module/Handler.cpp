/*
 * Adds actions to a queue under a lock and takes one off in each inputStep().
 */
#include "game/ads/module/Handler.h"
#include "engine/scene/Description.h"

void Handler::ExecuteOnMainThread(Action action) {
    const std::lock_guard held(lock);
    executeOnMainThreadQueue.push_back(std::move(action));
}

void Handler::inputStep() {
    Action next;
    if (const std::lock_guard held(lock); !executeOnMainThreadQueue.empty()) {
        next = std::move(executeOnMainThreadQueue.front());
        executeOnMainThreadQueue.pop_front();
    }
    // The lock is released by now, so an action may queue another without a deadlock.
    if (next)
        next();
}

void Handler::describe(Description<Handler>& d) { d.plain(); }
