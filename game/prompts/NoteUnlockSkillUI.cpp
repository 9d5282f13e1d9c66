#include "game/prompts/NoteUnlockSkillUI.h"
#include "engine/scene/Description.h"

void NoteUnlockSkillUI::Show(WeaponId, const CallBack_Void&, bool) { open(Depth::onTop()); }

void NoteUnlockSkillUI::describe(Description<NoteUnlockSkillUI>& d) { d.plain(); }
