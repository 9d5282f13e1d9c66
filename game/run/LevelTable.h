#pragma once
#include "game/basics/LevelAttribute.h"
#include <map>

// All levels as runs use them, made from the tables "gamelevel" and "EnemyAttribute"; an edition has its own
// pair. Numbers that can't be read count as 0, rows that name no level are left out: the log says so.
class LevelTable {
public:
    bool loaded() const { return !levels.empty(); }
    void ReadGameLevel();
    void ReadEnemyAttribute();               // afterwards
    const LevelAttribute* of(int id) const;  // by its number on the map; null if there is no such level
    int waveDefendTutorialId = -1;           // the first level with waves, counted from 0
private:
    std::map<int, LevelAttribute> levels;
};
