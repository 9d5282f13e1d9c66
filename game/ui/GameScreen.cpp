#include "game/ui/GameScreen.h"
#include "engine/scene/Description.h"
#include "game/ui/UIManager.h"

void AnyScreen::OnClose() { hidePanel(panelName(), true); }

Ref<Node> AnyScreen::showPanel(const char* name, int depth) {
    UIManager::instance->ShowPanel(name, depth);
    return UIManager::instance->GetPanel(name);
}
void AnyScreen::hidePanel(const char* name, bool destroy) { UIManager::instance->HidePanel(name, destroy); }
bool AnyScreen::isPanelShown(const char* name) { return UIManager::instance && UIManager::instance->IsShown(name); }

void AnyScreen::describe(Description<AnyScreen>& d) { MESSAGES(d, OnClose); }
