#pragma once
#include "game/ads/module/AdHelper.h"
#include "game/ads/module/BannerController.h"
#include "game/ads/module/DataHelper.h"
#include "game/ads/module/InternalHelper.h"
#include "game/ads/module/LoadEvents.h"
#include "game/ads/module/LoaderManager.h"
#include "game/ads/module/LogHelper.h"
#include "game/ads/module/PlatManager.h"
struct NewDayEvent;

// Owns all parts of the advert module, which reach one another through ads(). It stands in
// content/world/services.xml. Code outside the module uses VexAdsAPI.
class AdModule : public Component {
public:
    static inline Ref<AdModule> instance;

    bool closeAds = false;  // turns the module off
    bool begun = false;
    double serverAhead = 0;  // seconds by which the advert server's clock is ahead of the calendar

    LogHelper log;
    DataHelper store;
    PushDataManager config;
    AdHelper helper;
    LoaderManager loading;
    InternalHelper decision;
    BannerController banner;
    PlatManager platform;
    GHandler& timers() const { return *clock; }
    Handler& handler() const { return *queue; }
    LoadEvents& events() const { return *receiver; }

    void created() override;
    void lateStep(float) override { store.save(); }
    static void describe(Description<AdModule>& d);

private:
    void onNewDay(NewDayEvent&) { loading.beginDay(); }

    Ref<GHandler> clock;
    Ref<Handler> queue;
    Ref<LoadEvents> receiver;
};

inline AdModule& ads() { return *AdModule::instance; }
