#pragma once
#include "game/core/Callback.h"
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"

// Tells of a weapon's skill and offers the step that leads to it. Opened from a run, it pauses the run.
class NoteUnlockSkillUI : public GameScreen<NoteUnlockSkillUI> {
public:
    static constexpr const char* Name = "NoteUnlockSkillUI";
    static void Show(WeaponId weapon, const CallBack_Void& callback, bool isFromGameRun);
    static void describe(Description<NoteUnlockSkillUI>& d);
};
