#pragma once
#include "game/sdk/SDKManager.h"
#include <memory>

// Makes the adapter of a channel.
struct SDKFactory {
    static std::unique_ptr<SDKInstance> CreateSDKInstance(SDKType type);  // SDKInstance itself for a type without an adapter
};
