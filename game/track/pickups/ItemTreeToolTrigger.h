#pragma once
#include "game/events/rules/TreeTools.h"
#include "game/runner/items/ThrownPickup.h"

// A tool for the money tree, which an enemy loses now and then: one or more, by chance.
class ItemTreeToolTrigger : public ThrownPickup {
protected:
    // `chances` are the percentages for one tool, for two, and so on.
    ItemTreeToolTrigger(ETreeToolType tool, std::vector<int> chances) : tool(tool), chances(std::move(chances)) {}
    void taken() override;

private:
    const ETreeToolType tool;
    const std::vector<int> chances;
};

class ItemTreeTool01Trigger : public ItemTreeToolTrigger {
public:
    ItemTreeTool01Trigger() : ItemTreeToolTrigger(ETreeToolType::TreeToolBucket, {70, 30}) {}
    static void describe(Description<ItemTreeTool01Trigger>& d);
};

class ItemTreeTool02Trigger : public ItemTreeToolTrigger {
public:
    ItemTreeTool02Trigger() : ItemTreeToolTrigger(ETreeToolType::TreeToolMagnifier, {50, 30, 20}) {}
    static void describe(Description<ItemTreeTool02Trigger>& d);
};

class ItemTreeTool03Trigger : public ItemTreeToolTrigger {
public:
    ItemTreeTool03Trigger() : ItemTreeToolTrigger(ETreeToolType::TreeToolSpade, {50, 25, 15, 10}) {}
    static void describe(Description<ItemTreeTool03Trigger>& d);
};
