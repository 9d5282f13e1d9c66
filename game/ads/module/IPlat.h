#pragma once
#include "game/ads/module/AdDetail.h"
#include "game/core/Callback.h"
#include <vector>

// The advert networks and analytics services of the platform. The results of a load or a show arrive later, as messages
// to LoadEvents. The base class is a platform that has none of them.
class IPlat {
public:
    virtual ~IPlat() = default;
    virtual bool HasAdType(const std::string& /*platName*/, AdType) { return false; }
    virtual void ShowAd(int /*position*/, AdType, const AdDetail&) {}
    virtual void GetAdConfig(const CallBack_Void_S&) {}
    virtual std::string GetDefaultAdConfig() { return ""; }
    virtual void LoadAd(AdType /*poolType*/, const std::vector<AdDetail*>&) {}
    virtual void setEventObjName(const std::string&) {}
    virtual void SendNimLog(std::string_view /*plat*/, AdType, int /*position*/, std::string_view /*message*/, std::string_view /*unit*/) {}
    virtual void SendFirebaseLog(std::string_view /*category*/, std::string_view /*action*/) {}
    virtual void SendFacebookLog(std::string_view /*eventName*/, std::string_view /*data*/) {}
    virtual void log(std::string_view /*message*/) {}

    static Json ToJson(AdType poolType, const AdDetail& detail);  // a unit as the platform is given it
};

using PlatEmpty = IPlat;
