/*
 * Chooses which video button, at most one, stands in for a purchase. The iOS manager is asked
 * first on iOS; when it has nothing, isADVideoOpen decides about the other button. A failed start
 * hides both until tryAgain.
 */
#include "game/ads/VideoInstead.h"
#include "engine/scene/Node.h"
#include "game/ads/IosFreeVideoManager.h"
#include "game/sdk/ServiceBridge.h"

bool VideoInstead::show(bool wanted, Node& androidButton, Node& iosButton) const {
    const bool offered = wanted && !missing;
    const bool ios = offered && Platform::isIos() && IosFreeVideoManager::IsCanShowAd();
    const bool android = offered && !ios && OrrinSDKAssist::isADVideoOpen(place);
    iosButton.setActive(ios);
    androidButton.setActive(android);
    return ios || android;
}

bool VideoInstead::began(bool started) {
    if (!started)
        missing = true;
    return started;
}
