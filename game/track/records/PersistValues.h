#pragma once
#include "engine/scene/Component.h"
#include "game/track/records/MissionItem.h"
#include "game/track/records/TreasureItem.h"
#include "game/ui/Listeners.h"

// The missions and treasures of a run scene, and the events of the volume and crystal settings.
class PersistValues : public Component {
public:
    using VolumnHandler = Listeners<float>;
    using CrystalHandler = Listeners<int>;

    static inline Ref<PersistValues> self;

    std::string missionItemString, treasureItemString;
    std::vector<MissionItem> missionItems;
    std::vector<TreasureItem> treasureItems;
    VolumnHandler musicEvent, effectEvent;
    CrystalHandler crystalEvent;

    void created() override { self = this; }
    static void describe(Description<PersistValues>& d);
};
