#pragma once
#include "game/sdk/SDKManager.h"
#include <memory>

// Makes the adapter of a channel.
struct SDKFactory {
    static std::unique_ptr<SDKInstance> CreateSDKInstance(SDKType type);  // the plain one for a type without its own
};
