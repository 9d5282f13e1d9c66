/*
 * Asks the platform for the configuration, answered through a named reply node, and passes units
 * to load as JSON text.
 */
#include "game/ads/module/PlatRuvo.h"
#include "game/sdk/compliance/VexSDKInterface_StringCallback.h"

using ADStringCallback = VexSDKInterface_StringCallback;

void PlatRuvo::GetAdConfig(const CallBack_Void_S& callback) {
    // Where api tests false, no node is created and the callback isn't called.
    if (api)
        api.call("getAdConfig", {ADStringCallback::createCallback("getADConfig", callback).node().name, "OnResult"});
}

void PlatRuvo::LoadAd(AdType poolType, const std::vector<AdDetail*>& items) {
    Json units = Json::list();
    for (const AdDetail* unit : items)
        units.add(ToJson(poolType, *unit));
    api.call("LoadAd", {int(poolType), units.write()});
}
