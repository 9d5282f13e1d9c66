#pragma once
#include "game/track/MapRandom.h"

// The libraries and packages of a sequence that brings none of its own.
struct MapLibraries {
    static const std::vector<MapLib> LIBRARIES, PACKAGES;
};
