#include "game/ads/module/AdModule.h"
#include "engine/scene/Description.h"
#include "game/core/GameEvents.h"

// It stands on the stage before any screen, so the new day's videos are known when a screen asks for them.
void AdModule::created() {
    instance = this;
    GameEventDispatcher::addListener(this, &AdModule::onNewDay);
}

void AdModule::describe(Description<AdModule>& d) {
    FIELDS(d, closeAds);
    d.child("Handler__DAZIZOZO", &AdModule::queue).child("timers", &AdModule::clock);
    d.child("__dynamic_event__", &AdModule::receiver);
}
