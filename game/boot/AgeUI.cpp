/*
 * Opens and closes the age notice by its name through the UIManager. The button and the general
 * "OnClose" message share one handler.
 */
#include "game/boot/AgeUI.h"
#include "engine/scene/Description.h"
#include "game/ui/UIManager.h"

void AgeUI::Show() { UIManager::instance->ShowPanel(c_name); }
void AgeUI::OnClickClose() { UIManager::instance->HidePanel(c_name, true); }
void AgeUI::describe(Description<AgeUI>& d) { d.message("OnClickClose", &AgeUI::OnClickClose).message("OnClose", &AgeUI::OnClickClose); }
