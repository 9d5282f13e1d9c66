#pragma once
#include "game/core/Callback.h"

enum class NoteUIType { Normal, Role, Weapon, Skill, Pet, Random, SchoolBus, NewYearActivity };  // the page; Random: as the notices suggest
enum class ShowReason { Normal, Resurrect, GamePause, Game_Level, Role_Upgrade, Weapon_Upgrade, Show_Skill, ReStart_Level };

// What the upgrade prompt was asked for. An offer that comes before the prompt keeps it, to open that later.
struct ResurrectParams {
    NoteUIType type = NoteUIType::Normal;
    int itemId = -1;
    bool canBack = true;  // it has a close button
    CallBack_Void callback;
    ShowReason reason = ShowReason::Normal;
};
