#pragma once

// What the reward box can hold, as its table of odds numbers it.
struct UIBoxConfig {
    enum Gift { Box_1, Box_2, GIFTS };
    enum Goods {
        Box_null,
        Box_Coin50,
        Box_Coin100,
        Box_Coin200,
        Box_Coin500,
        Box_Coin1000,
        Box_CyanBlue,
        Box_CyanBlue2,
        Box_Red,
        Box_Red2,
        Box_Green,
        Box_Green2,
        Box_Blue,
        Box_Blue2,
        Box_Yellow,
        Box_Yellow2,
        GOODS
    };
    enum Level { Box_rate1, Box_rate2, Box_rate3, Box_rate4, Box_rate5, Box_rate6, LEVELS };  // by the chests collected
};
