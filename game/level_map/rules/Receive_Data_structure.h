#pragma once
#include <string>

// What the player could do to get stronger, as a level's screen suggests it.
struct Receive_Data_structure {
    int type = -1;  // 2 upgrade the hero, 1 the weapon, 0 collect the hero's weapon, −1 nothing
    int count = 0;  // steps that are left
    std::string cur_BtnText;
    std::string cur_percentDesc;  // "57%" or empty
    std::string Cur_describe;     // two lines
    std::string Cur_SpriteName, Cur_modelPath;
    int itemId = 0;     // the hero or weapon
    bool flag = false;  // the guide to the first weapon is not needed
};
