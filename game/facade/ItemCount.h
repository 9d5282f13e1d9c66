#pragma once
#include "engine/scene/Component.h"
class Label;
struct ItemCountChangeEvent;

// Shows how many of an item the player has on the label of its node: "128,560", or with `most` "30/100", and "105" if he has
// been given more than that. Money that arrives while its count is shown is heard.
class ItemCount : public Component {
public:
    int item = 0, most = 0;  // without an item the label isn't changed
    void refresh();
    void created() override;
    void enabled() override { refresh(); }
    static void refreshAllBelow(Node& screen);  // needed only after a change without an event
    static void describe(Description<ItemCount>& d);

private:
    void OnChange(ItemCountChangeEvent& event);
    Ref<Label> label;
};
