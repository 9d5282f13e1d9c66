#pragma once
#include "game/sdk/SDKManager.h"

// The adapters of the distribution channels. Each overrides one or two methods of SDKInstance with a call to its
// channel's platform class, so they share a file. SDKFactory makes them.

class PallorSDKInstance : public SDKInstance {
public:
    void Init() override;
    void Login() override;
};

class OskerSDKInstance : public SDKInstance {
public:
    void Init() override;
    void OnGamePause() override { mJavaClass.call("gamePause"); }
};

class VeltisSDKInstance : public SDKInstance {
public:
    void Init() override;
    void Login() override { mJavaClass.call("login"); }
};

class BrisaSDKInstance : public SDKInstance {
public:
    void Init() override;
    void Login() override { mJavaClass.call("brisaLogin"); }
    void SwitchAccount() override { mJavaClass.call("brisaSwitchUser"); }
};

class NubbinSDKInstance : public SDKInstance {
public:
    void Init() override;
    void Login() override { mJavaClass.call("nubbinLogin"); }
};

class YarrowSDKInstance : public SDKInstance {
public:
    void Init() override;
    void Login() override;  // opens the channel's gift page
};

class DorvSDKInstance : public SDKInstance {
public:
    void Login() override;  // opens the services' page about the player
};

// This channel keeps its own ranks.
class TrindleSDKInstance : public SDKInstance {
public:
    bool ShowRank(const std::string& defaultPanelName) override;
    void SubmitScore(int score) override;

private:
    void start();
    bool started = false;
};

// No edition uses it at present.
class KeshSDKInstance : public SDKInstance {
public:
    void Init() override;
};
