#include "game/shop/gifts/GiftRow.h"
#include "game/ui/kit/ItemSlot.h"
#include "game/ui/kit/RowList.h"

void showGiftRow(RowList& list, const std::vector<ItemStack>& items) {
    list.showNodes(int(items.size()), [items](Node& row, int index) {
        const ItemStack& item = items.at(std::size_t(index));
        row.componentBelow<ItemSlot>()->show(item.itemId, item.count);
    });
}
