#pragma once
#include "engine/base/Settings.h"

extern const std::vector<Setting> SETTINGS;  // the game's own, beside those of the engine
