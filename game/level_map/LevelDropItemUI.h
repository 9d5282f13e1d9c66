#pragma once
#include "game/level_map/rules/DropItem.h"
#include "game/ui/UIAutoFitSprite.h"
#include "game/ui/kit/ItemSlot.h"

// An item in a small slot of its quality's colour: screens/level_map/parts/drop_slot.
class LevelDropItemUI : public ItemSlot {
public:
    // The slots that are children of `slots` show these drops from the first on; the others are hidden.
    // `times` stands before each count; with null, no counts are shown.
    static void fill(Node& slots, const std::vector<DropItem>& drops, const char* times);
    static void describe(Description<LevelDropItemUI>& d);

protected:
    void show(const DropItem& drop, const char* times);

private:
    UIAutoFitSprite spAutoLogo;
};
