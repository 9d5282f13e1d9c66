#pragma once
#include "engine/sound/Sounds.h"
#include "game/track/machines/WakingMachine.h"

// A saw that swings into a lane, screaming, and goes on turning there.
class SawingMachine : public WakingMachine {
public:
    std::string actionName = "action", rollName = "roll";
    Ref<ClipPlayer> armAni;
    SoundClip clip;

    static void describe(Description<SawingMachine>& d);

protected:
    ClipPlayer& player() const override;
    const std::string& wakeClip() const override { return actionName; }
    void woke() override;
};
