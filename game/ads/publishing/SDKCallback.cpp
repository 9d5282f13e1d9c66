#include "game/ads/publishing/SDKCallback.h"
#include "engine/base/Logging.h"

void DefaultSDKCallback::OnMailCountChanged(int count) { logInfo("OnMailCountChanged:{}", count); }
void DefaultSDKCallback::UseUIMode(int modeId) { logInfo("UseUIMode:{}", modeId); }
void DefaultSDKCallback::OnGotServerData(const std::string& data, const std::vector<GRewardItem>&) { logInfo("OnGotServerData:{}", data); }
void DefaultSDKCallback::JumpPage(const std::string& data) { logInfo("JumpPage:{}", data); }
void DefaultSDKCallback::ShowTips(const std::string& tip) { logInfo("ShowTips:{}", tip); }
