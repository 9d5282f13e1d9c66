/*
 * Writes two of the publishing SDK's notices to the log and does nothing more with them.
 */
#include "game/ads/Impy_OrrinSSDK.h"
#include "engine/base/Logging.h"

void Impy_OrrinSSDK::OnMailCountChanged(int count) { logInfo("onMailCountChanged:{}", count); }
void Impy_OrrinSSDK::JumpPage(const std::string& data) { logInfo("JumpPage(有需求的时候才需要实现该接口):{}", data); }
