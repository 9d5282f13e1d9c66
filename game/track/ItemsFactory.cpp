/*
 * Stores one time for each item type; Reset() sets them all to zero, and ClearProtectedItem() only
 * that of the protection.
 */
#include "game/track/ItemsFactory.h"
#include "engine/scene/Description.h"

Ref<ItemsFactory> ItemsFactory::factory;
bool ItemsFactory::UseItem(ItemType, float) { return false; }
bool ItemsFactory::CheckUseItem(ItemType) const { return false; }
void ItemsFactory::ClearProtectedItem() { SetItemValue(ITEM_PROTECT, 0); }
// The cast turns a negative type into a huge number, so one comparison rejects both ends. A type
// out of range reads as 0, and SetItemValue ignores it.
float ItemsFactory::GetItemValue(ItemType type) const { return unsigned(type) < ITEM_COUNT ? itemLastTime[int(type)] : 0; }
void ItemsFactory::SetItemValue(ItemType type, float seconds) {
    if (unsigned(type) < ITEM_COUNT)
        itemLastTime[int(type)] = seconds;
}
void ItemsFactory::StartChangeItemEffect(float, float, Vec3) {}
void ItemsFactory::Reset() {
    for (float& time : itemLastTime)
        time = 0;
}
void ItemsFactory::describe(Description<ItemsFactory>& d) { d.field("models", &ItemsFactory::models); }
