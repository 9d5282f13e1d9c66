#include "game/sdk/ServerReward.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/data/Budget.h"
#include "engine/data/Json.h"
#include "game/core/ItemManager.h"
#include <algorithm>

static constexpr int ALL_LEVELS = 1000;

static std::string nameOf(int itemId) { return ItemManager::instance->has(itemId) ? ItemManager::instance->GetItem(itemId).name : ""; }

static void add(int itemId, int count, ServerReward::Kind kind, std::string& summary) {
    if (count > 0 || kind == ServerReward::Offer)
        summary += textOf("恭喜你获得{}x{}\n", nameOf(itemId), count);
    ItemManager::instance->AddItem(itemId, count);
    const Item& item = ItemManager::instance->GetItem(itemId);
    const std::string tag = lowerCase(item.tag);
    const bool hasLevel = tag == "role" || tag == "weapon" || (kind == ServerReward::Answer && (tag == "pet" || tag == "rider"));
    if (hasLevel && item.Level() < 1)
        ItemManager::instance->UpgradeItem(itemId, 1);
}
static void upgrade(int itemId, int levels, ServerReward::Kind kind, std::string& summary) {
    if (levels > 0 || kind == ServerReward::Offer)
        summary += textOf("恭喜你升级{} x {}级\n", nameOf(itemId), levels);
    ItemManager::instance->UpgradeItem(itemId, levels);
}
static void openLevels(int mode, int value, std::string& summary) {
    if (mode == -1) {
        summary += "恭喜你解锁所有关卡\n";
        ItemManager::instance->AddItem(ItemID::GameLevel, ALL_LEVELS);
        return;
    }
    if (mode == 1)
        value -= ItemManager::instance->count(ItemID::GameLevel);
    if (mode == 0 || (mode == 1 && value > 0)) {
        summary += textOf("恭喜你解锁了{}关卡\n", value);
        ItemManager::instance->AddItem(ItemID::GameLevel, value);
    }
}

bool ServerReward::grant(const std::vector<std::string>& entries, Kind kind, std::string& summary) {
    if (entries.size() > Budget::REWARDS) {
        logWarning("{} rewards in one answer are too many", entries.size());
        return false;
    }
    for (const std::string& entry : entries) {
        const std::vector<int> fields = Parts(entry, '_').ints();
        if (fields.size() < 3)
            return false;
        const int type = fields[0], id = fields[1], value = fields[2];
        if (type == 1)
            add(id, value, kind, summary);
        else if (type == 2)
            upgrade(id, value, kind, summary);
        else if (type == 3)
            openLevels(id, value, summary);
    }
    return true;
}
std::vector<std::string> ServerReward::entriesOf(const Json& data) {
    std::vector<std::string> entries;
    if (data.kind == Json::List)
        for (int i = 0; i < data.size(); ++i)
            entries.push_back(data[i].text());
    else if (!data.text().empty())
        for (const std::string_view entry : Parts(data.text(), ','))
            entries.emplace_back(entry);
    return entries;
}
