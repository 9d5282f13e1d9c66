#pragma once
#include <string>
template <class T> class Description;

// One row of the table "PVEItemList": how the battle lobby shows a hero or a pet.
struct PVEItem {
    int id = 0;  // its item
    std::string name, spriteName;
    std::string atlasName, descriptions;  // for the table's authors
    std::string starNum;                  // a number
    static void describe(Description<PVEItem>& d);
};
