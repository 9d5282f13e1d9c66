#pragma once
#include "game/ads/publishing/ILog.h"
#include "game/ads/publishing/IUser.h"
#include <memory>

// Chooses and owns the publishing SDK's implementations for this platform.
struct OrrinControl {
    OrrinControl();

    std::unique_ptr<IUser> mUser;
    std::unique_ptr<ILog> mLog;  // null with platform=test, which keeps no log
};
