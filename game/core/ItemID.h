#pragma once

// The items that code names. The table "items" has all of them, and more.
struct ItemID {
    enum Id : int {
        None = 0, Diamond = 1, Coin = 2, Shield = 3, DoubleCoin = 4, Pet_Skill = 11, Magnet = 20, RideShard = 21,
        PetXiaobai = 30, Pet1 = 31, Pet2 = 32, Pet3 = 33, PetMax = 49,                       // pets: 31 to 49
        Suipian1 = 51, Suipian2, Suipian3, Suipian4, Suipian5, Suipian6, Suipian7, Suipian8, Suipian9, Suipian10,
        PetNet = 70, Fish1 = 71, Fish2, Fish3, Fish4, Fish5, Fish6,
        Role1 = 100, Role2, Role3, Role4, Role5,                                             // heroes: from 100
        Skill = 150, ToyCard1 = 201, ToyCard2, ToyCard3, ToyCard4, Physical = 240,           // Physical is energy
        Resurrect = 800, Lottery = 801, Free_Game = 802, VIP = 803, Level_Star = 804, Car = 805, Boomb = 806, Grass = 807, Time = 808,
        Oil = 820, Equip_Start = 850, Skin_Start = 900, Rider_Start = 930, Snow_Board = 960,
        DoubleAttack = 1000, HpRecover = 1001, YiJiBiSha = 1002, PAOZHU = 1003,              // YiJiBiSha kills at one blow
        ReelStart = 1020, FragmentStart = 1040, WeaponStart = 1100,
        GameLevel = 1150,                                                                    // its count is the furthest level reached
        Egg = 1160
    };
};
