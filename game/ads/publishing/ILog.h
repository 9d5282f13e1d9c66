#pragma once
#include "game/sdk/ServiceBridge.h"

// The platform's log of run results: InitLog() begins a record, the setters fill it, SendLog() sends it. Until Init(),
// with platform=test, and where the platform has no log class, every call does nothing.
class ILog {
public:
    void Init() { log = PlatformClass(PlatformClass::Log); }
    void InitLog(int logType) const { log.call("initLogT", {logType}); }
    void SendLog(int logType) const { log.call("sendLog", {logType}); }
    void SetDeathScore(int score) const { log.call("setDeathScore", {score}); }
    void SetDeathDistance(int distance) const { log.call("setDeathDistance", {distance}); }
    void SetDeathRoadName(int deadRoadName) const { log.call("setDeathRoadName", {deadRoadName}); }
    void SetDeathRevieveCount(int revieveCount) const { log.call("setDeathRevieveCount", {revieveCount}); }
    void SetDeathResult(int result) const { log.call("setDeathResult", {result}); }
    void SetDeathCoinCollection(int coinCollection) const { log.call("setDeathCoinCollection", {coinCollection}); }
    void SetDeathGameTime(int gameTime) const { log.call("setDeathGameTime", {gameTime}); }

private:
    PlatformClass log;
};
