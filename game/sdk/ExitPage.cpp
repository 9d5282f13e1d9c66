#include "game/sdk/ExitPage.h"
#include "engine/scene/Description.h"
#include "game/sdk/DeviceServices.h"

void ExitPage::OnExit() {
    close();
    DeviceServices::quit();
}
void ExitPage::describe(Description<ExitPage>& d) { MESSAGES(d, OnExit); }
