#include "game/level_map/LevelRewardUI.h"

Ref<LevelRewardUI> LevelRewardUI::instnce;

// It has no page yet: the gift waits for the next start.
void LevelRewardUI::Show(bool, LevelId, int, const Ref<Node>&, const CallBack_Void& callback) { callback(); }
