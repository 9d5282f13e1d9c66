#pragma once
#include "game/track/machines/WakingMachine.h"

// An iron arm beside the road: it strikes down into a lane and goes on turning there.
class ArmMachine : public WakingMachine {
public:
    std::string fallName = "fall", rollName = "roll";
    Ref<ClipPlayer> armAni, armDeadAni;

    static void describe(Description<ArmMachine>& d);

protected:
    ClipPlayer& player() const override;
    const std::string& wakeClip() const override { return fallName; }
    void woke() override;
    Ref<ClipPlayer> wreckPlayer() const override { return armDeadAni; }
};
