#include "game/activities/rules/ExchangeItem.h"
#include "engine/scene/Description.h"
#include "game/core/ItemManager.h"
#include "game/events/rules/WantedPet.h"
#include <strings.h>

bool ExchangeItem::givesWeapon() const { return strcasecmp(ItemManager::instance->GetItem(rewardItemId).tag.c_str(), "weapon") == 0; }
bool ExchangeItem::isOwnedWeapon() const { return givesWeapon() && ItemManager::instance->owns(rewardItemId); }
bool ExchangeItem::isPossible() const { return ItemManager::instance->count(itemId) >= amount && !isOwnedWeapon(); }

PetId ExchangeItem::neededFor() const {
    for (const PetId pet : WantedPet::missing())
        if (WantedPet::eggFor(pet).fragmentId == itemId)
            return pet;
    return {};
}

ExchangeItem::Outcome ExchangeItem::exchange() const {
    if (isOwnedWeapon())
        return Owned;
    if (!ItemManager::instance->UseItem(itemId, amount))
        return TooFew;
    ItemManager::instance->AddItem(rewardItemId, 1);
    return Exchanged;
}

const char* ExchangeItem::broken(const ExchangeItem& row) {
    const ItemManager& items = ItemManager::current();
    return !items.has(row.itemId) ? "itemId" : !items.has(row.rewardItemId) ? "rewardItemId" : row.amount < 1 ? "amount" : nullptr;
}
void ExchangeItem::describe(Description<ExchangeItem>& d) { FIELDS(d, itemId, rewardItemId, amount); }
