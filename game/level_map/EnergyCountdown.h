#pragma once
#include "engine/scene/Component.h"
class Label;
struct ItemCountChangeEvent;

// The map's energy: how much there is, and how long it is to the next point.
class EnergyCountdown : public Component {
public:
    void created() override;
    void enabled() override;
    void frameStep(float) override { showTime(); }
    static void describe(Description<EnergyCountdown>& d);

private:
    void OnItemChange(ItemCountChangeEvent& event);
    void showCount();
    void showTime();

    Ref<Label> AddEnargyLabel, EnargyCountDownLabel;
    int shownSeconds = 0;
};
