/*
 * In test mode the bridge is a PlatEmpty, otherwise a PlatRuvo.
 */
#include "game/ads/module/PlatManager.h"
#include "game/ads/module/PlatRuvo.h"

IPlat& PlatManager::bridge() {
    if (!_impl)
        _impl = Platform::isTestMode() ? std::make_unique<PlatEmpty>() : std::make_unique<PlatRuvo>();
    return *_impl;
}
