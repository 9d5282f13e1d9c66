#pragma once
#include "engine/scene/Component.h"
#include <deque>
#include <functional>
#include <mutex>

// The advert module's main-thread queue. One queued action runs in each frame, oldest first.
// ExecuteOnMainThread() may be called from any thread; all else belongs to the main thread.
class Handler : public Component {
public:
    using Action = std::function<void()>;

    void ExecuteOnMainThread(Action action);

    void inputStep() override;
    static void describe(Description<Handler>& d);

private:
    std::mutex lock;  // of the queue
    std::deque<Action> executeOnMainThreadQueue;
};
