#pragma once
#include "game/run/road/MapRandom.h"

// The default libraries and packages of a MapRandom.
struct MapLibraries {
    static const std::vector<MapLib> LIBRARIES, PACKAGES;
};
