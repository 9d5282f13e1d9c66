/*
 * Opens at the service depth; a click on the complaint closes the question before the customer
 * service opens, and the other button only closes it.
 */
#include "game/title/UIOnlineComplain.h"
#include "engine/scene/Description.h"
#include "game/sdk/TarnellSDK.h"

void UIOnlineComplain::Show() { open(Depth::Service); }
void UIOnlineComplain::OnComplainClick() {
    OnClose();
    TarnellSDK::openKefu();
}
void UIOnlineComplain::describe(Description<UIOnlineComplain>& d) { MESSAGES(d, OnComplainClick, OnCloseClick); }
