/*
 * Forwards each call of the IPlat interface by name to one platform class. Enum values cross as
 * ints and units as JSON text, since the arguments are plain values.
 */
#pragma once
#include "game/ads/module/IPlat.h"
#include "game/sdk/ServiceBridge.h"

// The advert class of a device, reached through the service bridge. Where the device lacks it, every call does nothing.
class PlatRuvo : public IPlat {
public:
    // The string is the platform's own method name, here and in the calls below: it and the order
    // of the arguments must match the other side, and the compiler checks neither.
    bool HasAdType(const std::string& platName, AdType type) override { return api.call("hasAdType", {platName, int(type)}).flag(); }
    // The type isn't an argument of its own; ToJson receives it together with the unit.
    void ShowAd(int position, AdType type, const AdDetail& item) override { api.call("ShowAd", {position, ToJson(type, item).write()}); }
    void GetAdConfig(const CallBack_Void_S& callback) override;
    std::string GetDefaultAdConfig() override { return api.call("getDefaultAdConfig").text(); }
    void LoadAd(AdType poolType, const std::vector<AdDetail*>& items) override;
    void setEventObjName(const std::string& name) override { api.call("setEventObjName", {name}); }
    void SendNimLog(std::string_view plat, AdType type, int position, std::string_view message, std::string_view unit) override {
        api.call("sendNimLog", {plat, int(type), position, message, unit});
    }
    void SendFirebaseLog(std::string_view category, std::string_view action) override { api.call("sendFirebaseLog", {category, action}); }
    void SendFacebookLog(std::string_view eventName, std::string_view data) override { api.call("sendFacebookLog", {eventName, data}); }
    void log(std::string_view message) override { api.call("log", {message}); }

private:
    PlatformClass api{PlatformClass::Adverts};
};
