#pragma once
#include <string>

// Plain catalogue entries. Unlike ConsumerItem and UpgradeItem they have no saved state.

struct CharacterItem {
    std::string id, name;
    int price = 0;
};

struct ChestItem {
    std::string id;
    int probability = 0, amount = 0;
};

struct GeneralItem {
    std::string id, name, description;
};
