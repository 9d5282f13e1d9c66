#include "game/level_map/EnergyCountdown.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/GameEvents.h"
#include "game/level_map/rules/EnergyRecovery.h"

static constexpr int FULL = -1, NOTHING_YET = -2;  // in place of seconds

void EnergyCountdown::created() {
    shownSeconds = NOTHING_YET;
    GameEventDispatcher::addListener(this, &EnergyCountdown::OnItemChange);
}
void EnergyCountdown::enabled() {
    showCount();
    showTime();
}
void EnergyCountdown::OnItemChange(ItemCountChangeEvent& event) {
    if (event.itemId == ItemID::Physical)
        showCount();
}

void EnergyCountdown::showCount() { AddEnargyLabel->setText(textOf("x{}", LevelEnergy::count())); }
void EnergyCountdown::showTime() {
    const EnergyRecovery& energy = *EnergyRecovery::instance;
    const int left = energy.running() ? energy.secondsLeft() : FULL;
    if (left == shownSeconds)
        return;
    shownSeconds = left;
    EnargyCountDownLabel->setText(left == FULL ? "已满" : minutesText(left));
}

void EnergyCountdown::describe(Description<EnergyCountdown>& d) {
    FIELDS(d, AddEnargyLabel);
    CHILDREN(d, EnargyCountDownLabel);
}
