#include "game/ads/module/AdModule.h"
#include "engine/scene/Description.h"
#include "game/ads/module/PlatRuvo.h"

IPlat& AdModule::plat() {
    if (!_impl)
        _impl = Platform::isTestMode() ? std::make_unique<PlatEmpty>() : std::make_unique<PlatRuvo>();
    return *_impl;
}

void AdModule::describe(Description<AdModule>& d) {
    FIELDS(d, closeAds, isCN);
    d.child("Handler__DAZIZOZO", &AdModule::queue).child("__dynamic_event__", &AdModule::receiver);
}
