#include "game/boot/UIOnlineComplain.h"
#include "engine/scene/Description.h"
#include "game/sdk/TarnellSDK.h"
#include "game/ui/UIManager.h"

static constexpr int PRIORITY = 2000;

void UIOnlineComplain::Show() { UIManager::instance->ShowPanel(Name, PRIORITY); }
void UIOnlineComplain::OnComplainClick() {
    OnClose();
    TarnellSDK::openKefu();
}
void UIOnlineComplain::OnClose() { UIManager::instance->HidePanel(Name, true); }
void UIOnlineComplain::describe(Description<UIOnlineComplain>& d) {
    d.message("OnComplainClick", &UIOnlineComplain::OnComplainClick).message("OnClose", &UIOnlineComplain::OnClose);
}
