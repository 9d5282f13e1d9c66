#include "game/sdk/StepLoggers.h"
#include "engine/base/Logging.h"
#include "engine/base/Settings.h"
#include "engine/data/Preferences.h"
#include "engine/scene/Node.h"
#include "engine/scene/Stage.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/NetLoader.h"

static constexpr const char* KEY_CAMPAIGN = "appLog";
static std::string markOf(int campaign) { return "appLog_" + std::to_string(campaign); }
static int campaign() { return PlayerUtils::GetInt(KEY_CAMPAIGN, -1); }

void DevieceLogManager::joinCampaign(int number) { PlayerUtils::Save(KEY_CAMPAIGN, number); }
void DevieceLogManager::sendStepLog(int step) {
    if (Settings::current().text("device_log_server").empty() || !NeedSendStep())
        return;
    Node& sender = *new Node("NetLoader");
    sender.setParent(Stage::current().root());
    sender.add<NetLoader>()->startSendLog(step);
}
bool DevieceLogManager::NeedSendStep() { return PlayerUtils::GetInt(markOf(campaign())) < 1; }
void DevieceLogManager::SendStartGameStep() { PlayerUtils::Save(markOf(campaign()), "1"); }

static std::string keyOf(int step) { return "Step_Logger_" + std::to_string(step) + "0"; }  // of version 0
void StepLoggerManager::SendStep(int) { logDetail("StepLoggerManager的日志游戏可以不用调用了，2017年7月18日10:41:39"); }
void StepLoggerManager::SaveStepSaved(int step) { Preferences::current().setInt(keyOf(step), 1); }
bool StepLoggerManager::IsStepSend(int step) { return Preferences::current().getInt(keyOf(step)) == 1; }
