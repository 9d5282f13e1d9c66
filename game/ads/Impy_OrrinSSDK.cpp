#include "game/ads/Impy_OrrinSSDK.h"
#include "engine/base/Logging.h"

void Impy_OrrinSSDK::OnMailCountChanged(int count) { logInfo("onMailCountChanged:{}", count); }
void Impy_OrrinSSDK::UseUIMode(int modeId) { logInfo("UseUIMode:{}", modeId); }
void Impy_OrrinSSDK::OnGotServerData(const std::string& data, const std::vector<GRewardItem>&) { logInfo("OnGotServerData:{}", data); }
void Impy_OrrinSSDK::JumpPage(const std::string& data) { logInfo("JumpPage(有需求的时候才需要实现该接口):{}", data); }
void Impy_OrrinSSDK::ShowTips(const std::string& tip) { logInfo("ShowTips:{}", tip); }
