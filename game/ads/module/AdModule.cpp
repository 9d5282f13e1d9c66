#include "game/ads/module/AdModule.h"
#include "engine/scene/Description.h"

void AdModule::describe(Description<AdModule>& d) {
    FIELDS(d, closeAds);
    d.child("Handler__DAZIZOZO", &AdModule::queue).child("timers", &AdModule::clock);
    d.child("__dynamic_event__", &AdModule::receiver);
}
