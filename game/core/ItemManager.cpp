#include "game/core/ItemManager.h"
#include "engine/base/Fault.h"
#include "engine/base/Logging.h"
#include "engine/widgets/TextLayout.h"
#include "game/core/Counting.h"
#include "game/core/GameEvents.h"
#include "game/core/PlayerUtils.h"
#include "game/core/StrayTaps.h"
#include <limits>
#include <memory>
#include <unordered_map>

static constexpr const char* KEY_LOADS = "item_config_load_times";

// Without the table there is at least money.
static std::vector<Item> builtIn() {
    std::vector<Item> rows(2);
    rows[0].itemId = ItemID::Diamond;
    rows[0].name = "钻石";
    rows[0].tag = "diamond";
    rows[1].itemId = ItemID::Coin;
    rows[1].name = "金币";
    rows[1].tag = "coin";
    return rows;
}
static const std::vector<Item> BUILT_IN = builtIn();
static const char* broken(const Item& row) { return row.itemId < 0 ? "itemId" : nullptr; }

struct ItemManager::Inner {
    Table<Item> table{"items", BUILT_IN, &Item::itemId, &broken};
    std::unordered_map<int, std::unique_ptr<Item>> all;  // including ids that were asked for but are in no table
    std::vector<Item*> listed;
};

ItemManager::ItemManager() : inner(new Inner) {
    inner->table.listeners.push_back(this);
    OpenSerializedConfigs();
}
ItemManager::~ItemManager() { delete inner; }
void ItemManager::reloaded(AnyTable&) { OpenSerializedConfigs(); }

void ItemManager::OpenSerializedConfigs() {
    inner->listed.clear();
    std::vector<std::string> names;
    for (const Item& row : inner->table.rows()) {
        names.push_back(row.name);
        std::unique_ptr<Item>& item = inner->all[row.itemId];
        if (!item)
            item = std::make_unique<Item>();
        *item = row;
        item->Init();
        inner->listed.push_back(item.get());
    }
    TextLayout::keepWhole(std::move(names));
    PlayerUtils::Save(KEY_LOADS, PlayerUtils::GetInt(KEY_LOADS) + 1);
}

void ItemManager::parserItems() { inner->table.reload(); }
bool ItemManager::IsFristLoadItemConfig() { return PlayerUtils::GetInt(KEY_LOADS) < 1; }

bool ItemManager::has(int id) const { return id != ItemID::None && inner->table.row(id); }
bool ItemManager::isA(int id, std::string_view tag) const { return has(id) && inner->table.row(id)->tag == tag; }
Item& ItemManager::GetItem(int id) {
    std::unique_ptr<Item>& item = inner->all[id];
    if (!item) {
        logWarning("items.xml中没有配置该物品信息--{}", id);
        item = std::make_unique<Item>();
        item->itemId = id;
    }
    return *item;
}
const std::vector<Item*>& ItemManager::getItems() const { return inner->listed; }
std::vector<Item*> ItemManager::getItemsByTag(std::string_view tag) const {
    std::vector<Item*> items;
    for (Item* item : inner->listed)
        if (item->tag == tag)
            items.push_back(item);
    return items;
}

void ItemManager::DealAddItem(int id, int num, bool sendLog) {
    if (!has(id))
        return logWarning("Don't have item with id :{}", id);
    Item& item = GetItem(id);
    item.setCount(sumWithin(item.Count(), num));
    item.Save();
    ItemCountChangeEvent event;
    event.itemId = id;
    event.isConsume = num < 0;
    event.nums = num;
    event.needSendLog = sendLog;
    GameEventDispatcher::dispatcherEvent(event);
}
bool ItemManager::use(int id, int num, bool sendLog) {
    require(num >= 0, "a number to take, not %g", num);
    if (GetItem(id).Count() < num)
        return false;
    DealAddItem(id, -num, sendLog);
    if (id == ItemID::Diamond && num > 0)
        StrayTaps::ignoreHere();
    return true;
}
void ItemManager::SetItemCount(int id, int num) { DealAddItem(id, withinInt((long long)num - count(id)), true); }
void ItemManager::UpgradeItem(int id, int levels) {
    if (!has(id))
        return logWarning("Don't have item with id :{}", id);
    Item& item = GetItem(id);
    item.setLevel(item.possibleLevel(sumWithin(item.Level(), levels)));
    item.Save();
    ItemUpgradeEvent event;
    event.itemId = id;
    GameEventDispatcher::dispatcherEvent(event);
}
void ItemManager::UpgradeItemTo(int id, int levelTo) { UpgradeItem(id, withinInt((long long)levelTo - level(id))); }

Item ItemManager::CloneItem(int id, int level, int count) {
    Item copy = GetItem(id);
    copy.commond = Item().commond;
    copy.setLevel(level);
    copy.setCount(count);
    return copy;
}
std::string ItemManager::GetItemDataString() {
    std::string text;
    for (const Item* item : inner->listed)
        if (item->Count() > 0)
            text += textOf("{}_{}_{},", item->itemId, item->Count(), item->Level());
    return text;
}

static bool isNamed(int item, ItemStack::Ids ids) {
    return ids == ItemStack::Ids::Any || (ids == ItemStack::Ids::OrFragment && item < 0) || ItemManager::instance->has(item);
}
std::vector<ItemStack> itemStacksOf(std::string_view text, std::string_view where, ItemStack::Ids ids) {
    static constexpr int NONE = std::numeric_limits<int>::min();
    std::vector<ItemStack> stacks;
    if (text.empty())
        return stacks;
    for (const std::string_view entry : Parts(text, ',')) {
        int numbers[3] = {NONE, NONE, 0}, count = 0;
        for (const std::string_view part : Parts(entry, '_'))
            if (count++ < 3)
                numbers[count - 1] = intOf(part, NONE);
        if (count > 3 || numbers[0] == NONE || numbers[1] < 1 || numbers[2] == NONE) {
            if (!entry.empty())  // a trailing separator is harmless
                logWarning("{}: \"{}\" should be ID_COUNT", where, entry);
            continue;
        }
        if (!isNamed(numbers[0], ids)) {
            logWarning("{}: \"{}\" names no item", where, entry);
            continue;
        }
        stacks.push_back({numbers[0], numbers[1], numbers[2]});
    }
    return stacks;
}
