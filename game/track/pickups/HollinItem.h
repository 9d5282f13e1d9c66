#pragma once
#include "engine/scene/Component.h"
#include "game/track/pickups/DropSchedule.h"

// On pieces of road: in the Hollin edition one level places the edition's own find here by a saved
// schedule, and otherwise now and then a rune stone.
class HollinItem : public Component {
public:
    std::vector<SideIntValue> YarrowStoneData;  // plays from one find to the next; the last one repeats
    int maxCount = -1;                          // of the edition's finds; −1: no end
    void enabled() override;
    void disabled() override;
    static void describe(Description<HollinItem>& d);

private:
    bool placesHere() const;
    void CreateLostItem(int lostType);
    Ref<Node> lostItem;
};
