#pragma once
#include "engine/scene/Component.h"
#include "game/level_map/rules/DropItem.h"
class Label;
class Sprite;

// An item in a small slot of its quality's colour: screens/level_map/parts/drop_slot.
class LevelDropItemUI : public Component {
public:
    // The slots that are children of `slots` show these drops from the first on; the others are hidden.
    // `times` stands before each count; none: there are no counts.
    static void fill(Node& slots, const std::vector<DropItem>& drops, const char* times);
    static void describe(Description<LevelDropItemUI>& d);

protected:
    void show(const DropItem& drop, const char* times);
    Ref<Sprite> slot, spLogo;
    Ref<Label> labNums;
};
