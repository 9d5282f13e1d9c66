#pragma once
#include "engine/scene/Component.h"
#include "game/track/records/DropSchedule.h"

// On pieces of road: in a partner edition one level places the edition's own find here by a saved
// schedule, and otherwise now and then a rune stone.
class HollinItem : public Component {
public:
    std::vector<SideIntValue> YarrowStoneData;  // plays from one find to the next; the last one repeats
    int maxCount = -1;                          // of the edition's finds; −1: no end
    static DropSchedule ReadStoneData();
    static void SaveStoneData(int last, int interval, int found);
    void CreateLostItem(int lostType);  // 17 to 22; any other type places nothing
    void enabled() override;
    void disabled() override;
    static void describe(Description<HollinItem>& d);

private:
    bool placesHere() const;
    Ref<Node> lostItem;
};
