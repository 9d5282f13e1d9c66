#pragma once
#include "game/core/ItemManager.h"
class RowList;

// Fills a list of screens/shop/parts/gift_slot with the contents of a pack.
void showGiftRow(RowList& list, const std::vector<ItemStack>& items);
