#pragma once
#include "engine/scene/Component.h"

// The effect that gives the hero hit points back. It hides its node when its particles have ended.
class PlayerBloodManager : public Component {
public:
    int addBlood = 1;
    void OnStart();  // again while it plays: it starts anew
    void Stop();
    bool hasEnded() const { return playEffectEnd; }
    static void describe(Description<PlayerBloodManager>& d);

private:
    bool playEffectEnd = true;
};
