#pragma once
#include "engine/scene/Component.h"
#include "game/ads/AdConfig.h"
#include "game/ads/AdCounts.h"
#include "game/ads/SDKCallback.h"
#include "game/sdk/ServiceBridge.h"
#include <memory>

// How a request for an advert ended; READY and PLAYING mean that one is shown now.
enum class AdStatus { VIP, NO_ADVANCE, RATE_SKIP, NO_CONFIG, NO_READY, ERROR, PLAYING, PALY_TIMES_LIMIT, READY };

// Decides whether an advert may be shown, keeps some loaded ahead, and counts what was played. It stands
// on the node "__dynamic_event__" (content/world/services.xml), to which the advert networks send their
// events. The static operations may be called at any time.
class VexAdsAPI : public Component {
public:
    static Ref<VexAdsAPI> instance;
    std::unique_ptr<SDKCallback> sdkCallback;             // kept for OrrinSDK; null until its Init
    static bool checkCanShowEnter(AdType type, int pos);  // the entry to it may be offered at this position
    static bool canPlayToday(int pos, AdType type);
    // The callback comes exactly once: false at once when it is refused, else when the advert has ended.
    static AdStatus ShowAd(int position, const CallBack_Void_B& callback);

    void onAdConfig(const std::string& reply);
    void onLoadSuccess(const std::string& event);
    void onLoadFail(const std::string& event);
    void onPlaySuccess(const std::string& event) { played(event, true); }
    void onPlayFail(const std::string& event) { played(event, false); }
    void onClose(const std::string& event);

    void created() override;
    void interfaceStep(float) override;
    static void describe(Description<VexAdsAPI>& d);

private:
    static constexpr int KINDS = int(AdType::FloatIcon) + 1;
    AdStatus decide(int position, AdType type, AdDetail*& unit);
    void show(int position, AdType type, AdDetail& unit, const CallBack_Void_B& callback);
    void requestConfig();
    void played(const std::string& event, bool success);
    void look(AdPool& pool);
    void load(AdPool& pool);
    void fail(AdDetail& unit);
    bool hasPlays(const AdDetail& unit);
    std::string today() const;

    PlatformClass networks;
    AdConfig config;
    AdCounts counts;
    double serverAhead = 0;  // by how many seconds the server's clock is ahead
    double nextLook = 0, nextRequest = 0, busyUntil[KINDS] = {};
    int requests = 0;
};
