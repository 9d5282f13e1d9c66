#pragma once
#include "game/ads/module/Handler.h"

// The advert module's one-shot timers, for the main thread only. They run on interface time, so they repeat exactly in a
// replayed game. Its node comes before the Handler's, so a timer's callback can run in the frame in which it is due.
class GHandler : public Component {
public:
    using Timer = int;  // 0 is no timer

    Timer WaitForMillSeconds(long long timeDelay, Handler::Action callback);  // then queues `callback` with the Handler
    void stop(Timer timer);                                                   // no effect once it has fired

    void inputStep() override;
    static void describe(Description<GHandler>& d);

private:
    struct Waiting {
        Timer timer;
        double due;
        Handler::Action callback;
    };
    std::vector<Waiting> timers;  // by due time
    Timer lastTimer = 0;
};
