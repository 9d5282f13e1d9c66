#include "game/activities/centre/ActivityCenterManager.h"
#include "engine/scene/Description.h"
#include "game/core/Tips.h"
#include "game/sdk/SDKManager.h"

void ActivityCenterManager::ShowAlertTip(const std::string& tip) { Tips::show(tip); }
void ActivityCenterManager::SendLotteryLog() { SDKManager::channel().buy("幸运大转盘", 1, "金币", 1000); }

void ActivityCenterManager::describe(Description<ActivityCenterManager>& d) { d.plain(); }
