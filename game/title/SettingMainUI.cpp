/*
 * Passes a click on to SettingUI::open with the settings' own depth, 100.
 */
#include "game/title/SettingMainUI.h"
#include "engine/scene/Description.h"
#include "game/title/SettingUI.h"

void SettingMainUI::OnClickSetting() { SettingUI::open(SettingUI::DEPTH); }

void SettingMainUI::describe(Description<SettingMainUI>& d) { MESSAGES(d, OnClickSetting); }
