#pragma once

enum class PveUIPrefabType { HERO, PET };
enum class PveUISelectState { 助战, 出战, 已出战 };  // not owned, owned, in the team

// A hero or pet on a card of the battle lobby.
struct UIPrefabInfoShow {
    PveUIPrefabType type = PveUIPrefabType::HERO;
    int Id = -1;  // its item
    int fight = 0;
    PveUISelectState curState = PveUISelectState::助战;
};
