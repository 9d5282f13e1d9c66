#pragma once

// What the escorted bus can take (the cell Car_Blood): with the item Car, and without it.
struct GameConst {
    static constexpr float Car_Max_Blood = 700, Car_Min_Blood = 200;
};
