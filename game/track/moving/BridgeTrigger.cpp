#include "game/track/moving/BridgeTrigger.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/basics/RunLevel.h"
#include "game/runner/Hero.h"
#include "game/runner/items/ItemsFactory.h"

// Who was revived has been put back so close to it that he could hardly jump in time, and the road says that it is safe.
static bool staysWhole() { return RunLevel::self->IsCompleted() || Hero::self->safeTime > 0; }

void BridgeTrigger::show(bool broken) {
    bridge->setActive(!broken);
    breakBridge->setActive(broken);
}
void BridgeTrigger::Reset() {
    isBroken = false;
    show(false);
}
void BridgeTrigger::frameStep(float) {
    if (breakBridge->active() && staysWhole())
        show(false);
}
void BridgeTrigger::volumeEntered(Volume&) {
    if (isBroken || staysWhole())
        return;
    isBroken = true;
    if (!Random::current().happens(rate_percentage) || ItemsFactory::factory->IsItemInvisible())
        return;
    show(true);
    AudioManager::PlayOnce(sound);
}
void BridgeTrigger::describe(Description<BridgeTrigger>& d) { FIELDS(d, bridge, breakBridge, rate_percentage, sound); }
