#pragma once
#include "engine/data/Table.h"
#include "engine/scene/Component.h"
class Label;
class Sprite;
struct ItemCountChangeEvent;
struct PayConfigItem;

// What a button costs (screens/kit/price_tag). The figure is red while the player has less.
class PriceTag : public Component {
public:
    void show(Row<PayConfigItem> price);  // what would be charged now; null hides the tag
    void show(int itemId, int count);     // 0: "免费"
    void hide() { node().setActive(false); }
    static Colour colourOf(int itemId, int count);  // of the figure

    void created() override;
    static void describe(Description<PriceTag>& d);

protected:
    Ref<Sprite> spLogo;
    Ref<Label> labPrice;

private:
    void OnItemCountChange(ItemCountChangeEvent&) { showWhetherShort(); }
    void showWhetherShort();
    int itemId = 0, count = 0;
};
