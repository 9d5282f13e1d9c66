#pragma once
#include "game/core/Ids.h"

// One hero of the team with the pet beside him.
struct BattlePlayerModel {
    int id = -1, petId = -1;  // their items

    bool hasHero() const { return id >= 100; }
    bool hasPet() const { return petId > 30; }
};

// What the lobby, the battle and its display agree on: who fights, and whether the player has been taught.
struct BattleSetup {
    static constexpr int HEROES = 2;
    static constexpr int FULL_BLOOD = 1000;      // of each hero
    static constexpr int TEACHING_DAMAGE = 999;  // of the boss's skill in the teaching battle
    static constexpr int QTE_TAPS = 5;           // that fend off an attack; the damage either way is in proportion

    static BattlePlayerModel member(int slot);  // 0 is the player's hero, 1 the assisting one
    static void setHelpHeroPetId(int pet);      // the other three choices are cells of GameDataManager
    static bool isTaught();                     // false: the next battle is the teaching battle
    static void setTaught(bool taught);
    static bool hasHeardDialogue();  // which opens the first teaching battle
    static void setHeardDialogue(bool heard);
    static float fighting();  // the fight value of the team that the lobby showed last; -1 if it never did
    static void setFighting(float value);
};
