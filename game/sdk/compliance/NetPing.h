#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"

// Probes the network in two steps: a public name server, then the publisher's server. A ping is a TCP connection
// to the address in the settings "ping_name_server" and "ping_publisher", which needs no privileges.
//
// The callback gets an empty text when both answer. Otherwise it gets "70001-" for the first step or "70002-" for
// the second, followed by 1 for a time-out or 2 for a failure.
class NetPing : public Component {
public:
    bool IsStart = false, IsFinish = false;
    float DNSTime = 3, NimIPTime = 3;  // seconds left for each step; −1 when it is over

    void StartPing(CallBack_Void_S callback);

    ~NetPing() override { release(); }
    void frameStep(float dt) override;
    static void describe(Description<NetPing>& d);

private:
    enum Result { Waiting = -1, Answered, TimedOut, Failed };
    Result step(const std::string& address, float& budget, float dt);
    bool connectTo(const std::string& address);
    void release();

    CallBack_Void_S mCallback;
    int connection = -1;  // the socket of the ping in progress
};
