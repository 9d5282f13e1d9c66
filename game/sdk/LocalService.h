#pragma once
#include "game/sdk/ServiceBridge.h"

// Answers as the publisher's services would, without a server: from content/service/, a moment after
// the question. What it must remember lies in the saved game. The setting "service" switches it off.
class LocalService : public ServiceBridge {
public:
    bool has(std::string_view className) const override;
    Json callStatic(std::string_view className, std::string_view method, Arguments arguments) override;
};
