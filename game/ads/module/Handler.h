#pragma once
#include "engine/scene/Component.h"
#include <deque>
#include <functional>
#include <mutex>

// The advert module's main-thread queue and its timers. One queued action runs in each frame, oldest first.
// ExecuteOnMainThread() may be called from any thread; all else belongs to the main thread.
class Handler : public Component {
public:
    using Action = std::function<void()>;
    using Timer = int;  // 0 is no timer

    void ExecuteOnMainThread(Action action);
    // Queues `callback` once that much interface time has passed, so that timers repeat exactly in a replayed game.
    Timer WaitForMillSeconds(long long timeDelay, Action callback);
    void stop(Timer timer);  // no effect once it has fired

    void inputStep() override;
    static void describe(Description<Handler>& d);

private:
    struct Waiting {
        Timer timer;
        double due;
        Action callback;
    };
    std::vector<Waiting> timers;  // by due time
    Timer lastTimer = 0;
    std::mutex lock;  // of the queue
    std::deque<Action> executeOnMainThreadQueue;
};
