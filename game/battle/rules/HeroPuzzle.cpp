/*
 * Works out which puzzle piece a battle should pay out and trades finished puzzles for their
 * heroes. Each puzzle takes two neighbouring item ids: the even steps of `PUZZLES` leave room for
 * `puzzle + 1`, the fourth piece. Both settle() and exchangeComplete() end in exchange(), so a
 * puzzle that one has cleared gives the other nothing more to trade.
 */
#include "game/battle/rules/HeroPuzzle.h"
#include "engine/base/Vec.h"
#include "game/core/ItemManager.h"

static constexpr int PUZZLES[] = {1053, 1055, 1057};  // the items of their first three pieces
static constexpr int FIRST_PUZZLE = PUZZLES[0];       // shown when the reward has no piece

// Reads the code between the first two underscores: "pvesuipian_zq_4" gives "zq" and hero 101.
static HeroId heroOf(std::string_view sprite) {
    sprite.remove_prefix(sprite.find('_') + 1);
    const std::string_view code = sprite.substr(0, sprite.find('_'));
    return HeroId(code == "zq" ? 101 : code == "vqx" ? 102 : code == "jzrk" ? 104 : -1);
}

// The clamp keeps surplus pieces from counting as the fourth: a count of 5 still gives 3.
static int piecesOf(int item) { return clamp(ItemManager::instance->count(item), 0, HeroPuzzle::PIECES - 1); }

static HeroId heroOfPuzzle(int item) { return heroOf(ItemManager::instance->GetItem(item).spriteName); }

int HeroPuzzle::nextPiece() {
    for (const int puzzle : PUZZLES)
        if (!ItemManager::instance->owns(heroOfPuzzle(puzzle).value))
            return piecesOf(puzzle) < PIECES - 1 ? puzzle : puzzle + 1;
    return 0;
}

static void exchange(int puzzle) {
    ItemManager& items = ItemManager::current();
    const HeroId hero = heroOfPuzzle(puzzle);
    // Empties both items whatever their counts, even if the hero is owned already.
    for (const int item : {puzzle, puzzle + 1})
        items.AddItem(item, -items.count(item));
    if (hero && !items.owns(hero.value))
        items.AddItem(hero.value, 1);
}
void HeroPuzzle::exchangeComplete() {
    for (const int puzzle : PUZZLES)
        if (ItemManager::instance->owns(puzzle + 1))
            exchange(puzzle);
}

HeroPuzzle HeroPuzzle::settle(const std::vector<ItemStack>& reward) {
    ItemManager& items = ItemManager::current();
    const Item* won = nullptr;
    for (const ItemStack& entry : reward)
        if (const Item& item = items.GetItem(entry.itemId); isPiece(item.spriteName))
            won = &item;
    if (!won)
        return {.pieces = piecesOf(FIRST_PUZZLE)};

    const std::string& sprite = won->spriteName;
    // Cutting at the '4' leaves the prefix that the piece numbers follow: "pvesuipian_zq_4"
    // becomes "pvesuipian_zq_".
    HeroPuzzle puzzle{true, heroOf(sprite), sprite.substr(0, sprite.find('4')), piecesOf(won->itemId)};
    if (!isFourthPiece(sprite))
        return puzzle;
    exchange(won->itemId - 1);
    puzzle.pieces = PIECES;
    return puzzle;
}
