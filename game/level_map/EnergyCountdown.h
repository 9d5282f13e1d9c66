#pragma once
#include "engine/scene/Component.h"
#include "game/level_map/rules/LevelEnergy.h"
class Label;
struct ItemCountChangeEvent;

// The map's energy: how much there is, and how long it is to the next point. While it is shown it grants
// what is due, also for the time in which it wasn't.
class EnergyCountdown : public Component {
public:
    void created() override;
    void enabled() override;
    void disabled() override { energy.save(); }
    void frameStep(float) override;
    static void describe(Description<EnergyCountdown>& d);

private:
    void OnItemChange(ItemCountChangeEvent& event);
    void showCount();
    void showTime();

    Ref<Label> AddEnargyLabel, EnargyCountDownLabel;
    int StatardTimeGap = LevelEnergy::StatardTimeGap;  // minutes for a point
    LevelEnergy energy;
    int shownSeconds = 0;
};
