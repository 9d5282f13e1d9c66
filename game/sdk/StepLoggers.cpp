#include "game/sdk/StepLoggers.h"
#include "engine/data/Preferences.h"
#include "game/core/PlayerUtils.h"

// The server numbers its campaigns ("appLog"); each has a mark of its own.
static std::string markOf(int campaign) { return "appLog_" + std::to_string(campaign); }
static int campaign() { return PlayerUtils::GetInt("appLog", -1); }

bool DevieceLogManager::NeedSendStep() { return PlayerUtils::GetInt(markOf(campaign())) < 1; }
void DevieceLogManager::SendStartGameStep() { PlayerUtils::Save(markOf(campaign()), "1"); }

static std::string keyOf(int step) { return "Step_Logger_" + std::to_string(step) + "0"; }  // of version 0
void StepLoggerManager::SaveStepSaved(int step) { Preferences::current().setInt(keyOf(step), 1); }
bool StepLoggerManager::IsStepSend(int step) { return Preferences::current().getInt(keyOf(step)) == 1; }
