#pragma once
#include "engine/data/Table.h"
#include "game/core/PayConfigItem.h"

// The price table: "pay_config", or the variant of this edition's channel ("pay_config-v" and its symbol).
// A row that was handed out stays valid, with its old values, when the table is reloaded or another one takes its place.
class PayConfigManager : public Current<PayConfigManager> {
public:
    PayConfigManager();
    ~PayConfigManager();
    static std::string& Pay_Config_File_Name();     // the table in use; Initialize() loads it
    static void Initialize();                       // at the start: prefers the channel's variant, and loads
    static void useTable(const std::string& name);  // the server's switch; ignored if there is no table of that name
    static void OnConfigUpdateResult();             // takes the table's present rows; an empty table changes no price
    static Row<PayConfigItem> getPayConfig(int configId);
    static void CreateDefaultPayConfig();  // writes a sample of each kind of price under the table's name, for authors

private:
    struct Inner;
    Inner* const inner;
};
