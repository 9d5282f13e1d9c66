#pragma once
#include "game/ads/module/IPlat.h"
#include <memory>

// Chooses the advert module's bridge to the platform when it is first needed, and keeps it.
class PlatManager {
public:
    IPlat& bridge();
    bool isCN = true;  // on the mainland a unit stops being ready when it is shown, not when it has played

private:
    std::unique_ptr<IPlat> _impl;
};
