/*
 * Loads the price table and answers lookups by id from an index over its rows. Each load copies
 * the rows into a store that is only added to, and the index points into the newest copy. A reload
 * of the table, a switch to another table and the first lookup all end in take(), which rebuilds
 * the index.
 */
#include "game/core/PayConfigManager.h"
#include "engine/base/Logging.h"
#include "game/core/FileUtil.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/Limits.h"
#include <limits>
#include <list>
#include <memory>
#include <unordered_map>

static const std::vector<PayConfigItem> NO_PRICES;

// A negative price would pay the buyer or give the goods away. A price in money is real, so it has a ceiling too.
static constexpr int ANY = std::numeric_limits<int>::max();
// Zero is allowed, as it means that the row has no price of this kind. Limits are compared as
// floats, where ANY becomes 2^31, so no int from 0 up is refused.
static constexpr Limit<PayConfigItem> LIMITS[] = {
    {"priceInCoin", &PayConfigItem::priceInCoin, 0, ANY},      {"priceInDiamond", &PayConfigItem::priceInDiamond, 0, ANY},
    {"priceInMoney", &PayConfigItem::priceInMoney, 0, 10'000}, {"priceInFragment", &PayConfigItem::priceInFragment, 0, ANY},
    {"priceInLess", &PayConfigItem::priceInLess, 0, ANY},
};
static const char* broken(const PayConfigItem& row) { return firstOutside(LIMITS, row); }

struct PayConfigManager::Inner final : TableListener {
    std::string name = "pay_config";
    std::unique_ptr<Table<PayConfigItem>> table;
    // It must be a list: adding to it never moves the earlier vectors, so rows handed out before
    // stay where they are. Nothing is removed, so it grows by one copy with each load.
    std::list<std::vector<PayConfigItem>> loads;  // the rows of every load, kept for those who still hold one
    std::unordered_map<int, const PayConfigItem*> configs;

    // Makes a new table object, because the name is given to it only here; a changed name has no
    // effect until this runs.
    void load() {
        table = std::make_unique<Table<PayConfigItem>>(name.c_str(), NO_PRICES, &PayConfigItem::id, &broken);
        table->rows();
        table->listeners.push_back(this);
        take();
    }
    void reloaded(AnyTable&) override { OnConfigUpdateResult(); }
    void take() {
        // Returns before the index is cleared, so the former prices remain in use.
        if (table->rows().empty())
            return logError("加载价格配置文件出错");
        configs.clear();
        // The index must point into the stored copy, not into the table's own rows. If an id
        // occurs twice, the first row counts, since emplace doesn't replace.
        for (const PayConfigItem& row : loads.emplace_back(table->rows()))
            configs.emplace(row.id, &row);
    }
};

PayConfigManager::PayConfigManager() : inner(new Inner) {}
PayConfigManager::~PayConfigManager() { delete inner; }

std::string& PayConfigManager::Pay_Config_File_Name() { return current().inner->name; }

// The symbol is appended to whatever name is set at the time, so after useTable() the channel's
// variant of the new table is preferred as well.
void PayConfigManager::Initialize() {
    const std::string ofChannel = Pay_Config_File_Name() + "-v" + GameDataManager::getValstr(G_DataType::Channel_ScriptDefineSymbol);
    if (FileUtil::HasCfg(ofChannel))
        Pay_Config_File_Name() = ofChannel;
    current().inner->load();
}
void PayConfigManager::useTable(const std::string& name) {
    if (!FileUtil::HasCfg(name))
        return;
    Pay_Config_File_Name() = name;
    Initialize();
}
void PayConfigManager::OnConfigUpdateResult() {
    logInfo("计费配置文件更新");
    Inner& prices = *current().inner;
    // Before the first load there is no table to take rows from. load() then reads the table by
    // its present name, without looking for the channel's variant.
    prices.table ? prices.take() : prices.load();
}
void PayConfigManager::CreateDefaultPayConfig() {
    const std::vector<PayConfigItem> sample = {
        {.id = 1, .desc = "免费"},
        {.id = 2, .desc = "1000金币", .priceInCoin = 1000, .priceInLess = 10000},
        {.id = 3, .desc = "20钻石", .priceInDiamond = 20, .priceInLess = 70},
        {.id = 4, .desc = "6元", .priceInMoney = 6},
        {.id = 5, .desc = "1040碎片", .buyInFragmentId = 1040, .priceInFragment = 10},
        {.id = 6, .desc = "50钻石 或者 8元", .priceInDiamond = 50, .priceInMoney = 8, .priceInLess = 70},
        {.id = 7, .desc = "50000 或者 8元", .priceInCoin = 50000, .priceInMoney = 8, .priceInLess = 60000},
        {.id = 8, .desc = "50钻石 或者 碎片", .priceInDiamond = 50, .buyInFragmentId = 1040, .priceInFragment = 10, .priceInLess = 70},
    };
    FileUtil::writeConfigToFile(Pay_Config_File_Name(), sample, false);
}
Row<PayConfigItem> PayConfigManager::getPayConfig(int configId) {
    Inner& prices = *current().inner;
    // A lookup before the start-up call loads the table itself. If no rows could be loaded, or the
    // id is unknown, the result is null.
    if (!prices.table)
        Initialize();
    const auto found = prices.configs.find(configId);
    return found == prices.configs.end() ? nullptr : found->second;
}
