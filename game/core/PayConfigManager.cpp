#include "game/core/PayConfigManager.h"
#include "engine/base/Logging.h"
#include "game/core/FileUtil.h"
#include "game/core/GameDataManager.h"
#include <memory>

struct PayConfigManager::Inner final : TableListener {
    std::string name = "pay_config";     // of the table in use
    std::vector<PayConfigItem> inForce;  // the last rows there were: a table without any changes no price
    std::unique_ptr<Table<PayConfigItem>> table;

    void load() {
        table = std::make_unique<Table<PayConfigItem>>(name.c_str(), inForce, &PayConfigItem::id);
        table->listeners.push_back(this);
        take();
    }
    void reloaded(AnyTable&) override {
        logInfo("计费配置文件更新");
        take();
    }
    void take() {
        const std::vector<PayConfigItem>& rows = table->rows();
        if (&rows == &inForce)
            logError("加载价格配置文件出错");
        else
            inForce = rows;
    }
};

PayConfigManager::PayConfigManager() : inner(new Inner) {}
PayConfigManager::~PayConfigManager() { delete inner; }

void PayConfigManager::Initialize() {
    Inner& prices = *current().inner;
    const std::string ofChannel = prices.name + "-v" + GameDataManager::getValstr(G_DataType::Channel_ScriptDefineSymbol);
    if (FileUtil::HasCfg(ofChannel))
        prices.name = ofChannel;
    prices.load();
}
void PayConfigManager::useTable(const std::string& name) {
    if (!FileUtil::HasCfg(name))
        return;
    current().inner->name = name;
    Initialize();
}
Row<PayConfigItem> PayConfigManager::getPayConfig(int configId) {
    Inner& prices = *current().inner;
    if (!prices.table)
        Initialize();
    return prices.table->row(configId);
}
