#pragma once
#include "game/core/ItemManager.h"
#include "game/heroes/rules/HeroRules.h"
#include "game/run_screens/rules/RunRules.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>

// The game's state with the catalogues of heroes and weapons.
struct HeroFixture : GameFixture {
    RunRules run;
    HeroRules rules;

    // Owned at that level; level 0: not owned. Without any news.
    void own(int item, int level) {
        Item& owned = ItemManager::instance->GetItem(item);
        owned.setCount(level > 0);
        owned.setLevel(level > 0 ? level : 1);
    }
    int level(int item) { return ItemManager::instance->level(item); }
    // How often the log said this.
    int told(std::string_view text) const {
        int times = 0;
        for (const std::string& line : log.lines)
            times += line.find(text) != std::string::npos;
        return times;
    }
};
