#pragma once
#include "game/weapons/ResurrectParams.h"

// The prompt that suggests one improvement: before a level, and with the offer to revive when the hero has fallen.
//
//     NoteUpgradeUI::Show(NoteUIType::Random, -1, true, {this, &Entry::Start}, ShowReason::Game_Level);
//
// The callback is what its left button does; closing the prompt doesn't call it.
class NoteUpgradeUI {
public:
    static constexpr const char* Name = "NoteUpgradeUI";
    // `param`: the words of the left button, for ReStart_Level.
    static void Show(NoteUIType type, int itemId, bool canBack, const CallBack_Void& callback, ShowReason reason, const std::string& param = {});
};
