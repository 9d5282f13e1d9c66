#pragma once
#include "game/track/machines/Rotate1.h"

// Spins slowly, at a pace drawn each time it is shown: several beside each other don't keep step.
class Rotate : public Rotate1 {
public:
    void enabled() override;
    static void describe(Description<Rotate>& d);
};
