#include "game/battle/rules/HeroPuzzle.h"
#include "engine/base/Vec.h"
#include "game/core/ItemManager.h"

static constexpr int FIRST_PUZZLE = 1053;  // the item that is shown when the reward has no piece

static HeroId heroOf(std::string_view sprite) {
    sprite.remove_prefix(sprite.find('_') + 1);
    const std::string_view code = sprite.substr(0, sprite.find('_'));
    return HeroId(code == "zq" ? 101 : code == "vqx" ? 102 : code == "jzrk" ? 104 : -1);
}

static int piecesOf(int item) { return clamp(ItemManager::instance->count(item), 0, HeroPuzzle::PIECES - 1); }

HeroPuzzle HeroPuzzle::settle(const std::vector<ItemStack>& reward) {
    ItemManager& items = ItemManager::current();
    const Item* won = nullptr;
    for (const ItemStack& entry : reward)
        if (const Item& item = items.GetItem(entry.itemId); isPiece(item.spriteName))
            won = &item;
    if (!won)
        return {.pieces = piecesOf(FIRST_PUZZLE)};

    const std::string& sprite = won->spriteName;
    HeroPuzzle puzzle{true, heroOf(sprite), sprite.substr(0, sprite.find('4')), piecesOf(won->itemId)};
    if (!isFourthPiece(sprite))
        return puzzle;
    for (const int item : {won->itemId - 1, won->itemId})
        items.AddItem(item, -items.count(item));
    if (puzzle.hero && !items.owns(puzzle.hero.value))
        items.AddItem(puzzle.hero.value, 1);
    puzzle.pieces = PIECES;
    return puzzle;
}
