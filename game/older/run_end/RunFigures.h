#pragma once
#include "engine/scene/Component.h"

class Label;

// The run's coins with the hero's bonus, its kills, distance and score, for the pause and the settlement.
class RunFigures : public Component {
public:
    static int bonusCoins();
    static int score();
    static void saveBests();  // the records of the rank list

    void enabled() override;
    static void describe(Description<RunFigures>& d);

private:
    Ref<Label> coin, addcoin, enemykill, distance, Score;
};
