#pragma once
#include "engine/scene/Component.h"
class Label;
class Sprite;

// An item in the frame of its quality, with a count (screens/kit/item_slot, 96 units square; scale it for other sizes).
// Its name stands below it where the layout shows the node "labName".
class ItemSlot : public Component {
public:
    void show(int itemId, int count = 0);  // 0 shows no count
    void setCountText(std::string_view text);
    static void describe(Description<ItemSlot>& d);

protected:
    Ref<Sprite> slot, spLogo;
    Ref<Label> labNums, labName;
};
