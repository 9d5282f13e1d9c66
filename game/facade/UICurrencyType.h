#pragma once

// The currencies of the older screens' wallet, and the props of a run as the screens name them.
enum class UICurrencyType {
    Coin,
    Diamond,
    Diamond_Coin,
    Tools2_WudiChange,
    Tools1_Protect,
    Tools3_DoubleAttack,
    Tools4_HpRecovery,
    Tools5_YijiBisha,
    Tools_all,
    Tools7_Resist_damage,
    Tools8_Relife,
    Tools9_ToolsTime,
    Red_Rune,
    Yellow_Rune,
    Blue_Rune,
    Green_Rune,
    Cyan_Blue_Rune,
    Pony_roll1,
    Pony_roll2,
    Pony_roll3,
    Pony_roll4,
    Pony_roll5,
    Pony_roll6
};
