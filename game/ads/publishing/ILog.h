#pragma once
#include "game/sdk/ServiceBridge.h"

// The platform's log of run results: InitLog() begins a record, the setters fill it, SendLog() sends it.
class ILog {
public:
    virtual ~ILog() = default;
    virtual void Init() = 0;
    virtual void InitLog(int logType) const = 0;
    virtual void SendLog(int logType) const = 0;
    virtual void SetDeathScore(int score) const = 0;
    virtual void SetDeathDistance(int distance) const = 0;
    virtual void SetDeathRoadName(int deadRoadName) const = 0;
    virtual void SetDeathRevieveCount(int revieveCount) const = 0;
    virtual void SetDeathResult(int result) const = 0;
    virtual void SetDeathCoinCollection(int coinCollection) const = 0;
    virtual void SetDeathGameTime(int gameTime) const = 0;
};

// On a device. Until Init(), and where the platform has no log class, every call is skipped.
class Log_CN : public ILog {
public:
    void Init() override { log = PlatformClass(PlatformClass::Log); }
    void InitLog(int logType) const override { log.call("initLogT", {logType}); }
    void SendLog(int logType) const override { log.call("sendLog", {logType}); }
    void SetDeathScore(int score) const override { log.call("setDeathScore", {score}); }
    void SetDeathDistance(int distance) const override { log.call("setDeathDistance", {distance}); }
    void SetDeathRoadName(int deadRoadName) const override { log.call("setDeathRoadName", {deadRoadName}); }
    void SetDeathRevieveCount(int revieveCount) const override { log.call("setDeathRevieveCount", {revieveCount}); }
    void SetDeathResult(int result) const override { log.call("setDeathResult", {result}); }
    void SetDeathCoinCollection(int coinCollection) const override { log.call("setDeathCoinCollection", {coinCollection}); }
    void SetDeathGameTime(int gameTime) const override { log.call("setDeathGameTime", {gameTime}); }

private:
    PlatformClass log;
};
