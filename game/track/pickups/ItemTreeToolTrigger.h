#pragma once
#include "game/events/rules/TreeTools.h"
#include "game/track/pickups/ThrownPickup.h"

// A tool for the money tree, which an enemy loses now and then: one or more, by chance.
class ItemTreeToolTrigger : public ThrownPickup {
public:
    ETreeToolType tool = ETreeToolType::TreeToolBucket;
    std::vector<int> chances;  // percent for one tool, for two …
    static void describe(Description<ItemTreeToolTrigger>& d);

protected:
    void taken() override;
};
