/*
 * Turns a pack's text into item stacks and hands them out in random order.
 */
#include "game/pets/rules/EggRewardPack.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"

void EggRewardPack::Parse() { items = itemStacksOf(content, textOf("egg pack {}", id), ItemStack::Ids::OrFragment); }
const std::vector<ItemStack>& EggRewardPack::getItems() {
    const auto anyItem = [&]() -> ItemStack& { return Random::current().pick(items); };
    // Swaps as many random pairs as there are items, so an empty pack never reaches the random
    // pick.
    for (std::size_t swaps = 0; swaps < items.size(); ++swaps) {
        ItemStack& first = anyItem();
        std::swap(first, anyItem());
    }
    return items;
}

void EggRewardPack::describe(Description<EggRewardPack>& d) { FIELDS(d, id, itemId, content); }
