#pragma once
#include "engine/data/Table.h"
#include "game/core/PayConfigItem.h"

// The price table: "pay_config", or the variant of this edition's channel ("pay_config-v" and its symbol).
class PayConfigManager : public Current<PayConfigManager> {
public:
    PayConfigManager();
    ~PayConfigManager();
    static void Initialize();                       // finds the channel's variant; called at start, and when the server names another table
    static void useTable(const std::string& name);  // if there is one of that name
    static Row<PayConfigItem> getPayConfig(int configId);

private:
    struct Inner;
    Inner* const inner;
};
