#include "game/weapons/NoteUpgradeUI.h"

// It has no page yet: the player goes straight on.
void NoteUpgradeUI::Show(NoteUIType, int, bool, const CallBack_Void& callback, ShowReason, const std::string&) { callback(); }
