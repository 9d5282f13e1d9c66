#pragma once
#include "engine/scene/Component.h"

// Holds a holiday drop on a road piece, and keeps each hero's saved record of such drops.
class Christmas : public Component {
public:
    struct Record {
        int itemCount = 0, playCount = 0, target = 0;
    };
    Ref<Node> lostItem;  // borrowed from the pool; it goes back when the holder is hidden

    static Record ReadChristmasData();  // of the current hero
    static void SaveChristmasData(int itemCount, int playCount, int target);
    void disabled() override;
    static void describe(Description<Christmas>& d);
};
