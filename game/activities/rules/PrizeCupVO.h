#pragma once
#include <string>

template <class T> class Description;

// One achievement cup, from the table "PrizeCup".
struct PrizeCupVO {
    // The cups with a goal of their own, by their ID.
    enum Special { AllPets = 2, HeroWoken = 6, Vip = 7, AllHeroes = 9, AnyWeapon = 11, Enchanted = 12, PetEvolved = 14, WeaponEvolved = 17 };
    static constexpr int ENCHANT_GOAL = 500;  // the value of a weapon's first enchantment stage

    int ID = 0;                                    // from 1, its place in the table
    int CupType = 0;                               // 3: one of Special; any other cup is won by reaching all three thresholds
    int PassNum = 0, LoadNum = 0, TrainLevel = 0;  // levels passed, days of the longest login streak, train level
    std::string Title;

    bool isSpecial() const { return CupType == 3; }
    bool IsDone() const;
    static void describe(Description<PrizeCupVO>& d);
};
