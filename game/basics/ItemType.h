#pragma once

// What can run for a while during a run. ItemsFactory keeps their time.
enum class ItemType {
    ITEM_DOUBLECOIN,
    ITEM_DOUBLEATTACK,
    ITEM_PROTECT,
    ITEM_MUSTKILL,
    ITEM_FIRECRACKER,
    ITEM_SHAPECHANGED,
    ITEM_MAGNET,
    ITEM_ADDBLOOD  // has no time
};
using enum ItemType;
constexpr const char* namesOf(ItemType) { return "doubleCoin doubleAttack protect mustKill firecracker shapeChanged magnet addBlood"; }
