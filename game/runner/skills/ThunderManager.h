#pragma once
#include "game/runner/skills/FireRainManager.h"

// Bolts that strike one after another, as meteors do.
class ThunderManager : public FireRainManager {
public:
    static void describe(Description<ThunderManager>& d);
};
