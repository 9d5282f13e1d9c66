#pragma once

// Numbers that look alike get types of their own, so that none can be taken for another. `value` is the
// plain number, for tables, cells and texts.
template <class Kind> struct Id {
    int value = -1;  // below 0: none
    constexpr Id() = default;
    constexpr explicit Id(int value) : value(value) {}
    explicit constexpr operator bool() const { return value >= 0; }
    friend constexpr bool operator==(Id, Id) = default;
    friend constexpr bool operator<(Id a, Id b) { return a.value < b.value; }
};

using LevelId = Id<struct OfLevel>;        // the number on the map, from 1. The cell Game_Level holds one less
using HeroId = Id<struct OfHero>;          // the hero's item: 100, 101 …
using HeroIndex = Id<struct OfHeroIndex>;  // 0, 1 …
using ModelNumber = Id<struct OfModel>;    // of a hero's model and skeleton: 1, 2 …
using WeaponId = Id<struct OfWeapon>;      // the weapon's item: 1100 …
using PetId = Id<struct OfPet>;            // the pet's item: 31, 32 …
using PetIndex = Id<struct OfPetIndex>;    // 0, 1 …

// An id from a table, a save or a server may belong to anything. What lies below the first hero or pet has no index: none.
constexpr HeroIndex indexOf(HeroId hero) { return HeroIndex(hero.value >= 100 ? hero.value - 100 : -1); }
constexpr HeroId idOf(HeroIndex hero) { return HeroId(hero ? hero.value + 100 : -1); }
constexpr ModelNumber modelOf(HeroId hero) { return ModelNumber(hero.value >= 100 ? hero.value - 99 : -1); }
constexpr PetIndex indexOf(PetId pet) { return PetIndex(pet.value >= 31 ? pet.value - 31 : -1); }
constexpr PetId idOf(PetIndex pet) { return PetId(pet ? pet.value + 31 : -1); }

// What the cell Game_Level holds for a run of this level, and back. Below 0 it names runs without a
// place on the map.
constexpr int ENDLESS = -1, HOLIDAY_BOSS = -15;
constexpr int gameLevelOf(LevelId level) { return level.value - 1; }
constexpr LevelId levelOf(int gameLevel) { return LevelId(gameLevel + 1); }
