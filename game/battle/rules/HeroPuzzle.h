#pragma once
#include "game/core/Ids.h"
#include <string>
#include <vector>
struct ItemStack;

// A hero's picture in four pieces, which battles can pay out. One item counts the first three pieces. The item
// after it is the fourth piece, and winning that completes the picture and brings the hero.
struct HeroPuzzle {
    static constexpr int PIECES = 4;

    bool hasNewPiece = false;
    HeroId hero;                            // none if the puzzle's code is unknown
    std::string prefix = "pvesuipian_zq_";  // of its sprites: 0 follows for the board, 1 to 4 for the pieces
    int pieces = 0;

    static bool isPiece(std::string_view sprite) { return sprite.find("pvesuipian_") != sprite.npos; }
    static bool isFourthPiece(std::string_view sprite) { return isPiece(sprite) && sprite.find("_4") != sprite.npos; }

    // The item of the piece that a battle should bring next, for the first of the heroes who isn't owned. 0 when all are.
    static int nextPiece();
    // The puzzle to show for a reward that has just been granted. A complete one is exchanged for its hero in this call.
    static HeroPuzzle settle(const std::vector<ItemStack>& reward);
    // Exchanges those whose fourth piece came after the game was closed, at the next start.
    static void exchangeComplete();
};
