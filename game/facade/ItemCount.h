#pragma once
#include "engine/scene/Component.h"
class Label;
struct ItemCountChangeEvent;

// Keeps the label on its node at what the player has of an item: "128,560", or with `most` "30/100".
class ItemCount : public Component {
public:
    int item = 0, most = 0;  // without an item it leaves the label alone
    void refresh();
    void created() override;
    void enabled() override { refresh(); }
    static void refreshAllBelow(Node& screen);  // also after a change that raised no event
    static void describe(Description<ItemCount>& d);

private:
    void OnChange(ItemCountChangeEvent& event);
    Ref<Label> label;
};
