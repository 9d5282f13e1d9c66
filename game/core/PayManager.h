#pragma once
#include "game/core/PayConfigManager.h"

// The price table, as screens know it.
struct PayManager {
    static Row<PayConfigItem> getConfig(int id) { return PayConfigManager::getPayConfig(id); }
};
