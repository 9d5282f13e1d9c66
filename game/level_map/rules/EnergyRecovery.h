#pragma once
#include "engine/scene/Component.h"
#include "game/level_map/rules/LevelEnergy.h"
struct ItemCountChangeEvent;

// Lets the energy come back, on every screen and during runs. The boot scene keeps it; it also grants what has come
// back while the game was closed.
class EnergyRecovery : public Component {
public:
    static Ref<EnergyRecovery> instance;
    bool running() const { return energy.running(); }         // false: full
    int secondsLeft() const { return energy.secondsLeft(); }  // until the next point

    void created() override;
    void frameStep(float) override { energy.step(); }
    void disabled() override { energy.save(); }
    static void describe(Description<EnergyRecovery>& d);

private:
    void OnItemChange(ItemCountChangeEvent& event);
    int StatardTimeGap = LevelEnergy::StatardTimeGap;  // minutes for a point
    LevelEnergy energy;
};
