#pragma once
#include "engine/data/Table.h"
#include "game/core/Item.h"
#include "game/core/ItemID.h"

// So many of one item, in a reward, a pack or a price.
struct ItemStack {
    int itemId = 0, count = 0;
    int level = 0;  // third number of an entry, where a table has one
};
// "2_100,1040_5" as two stacks. An entry that can't be read is left out, with a log line that names `where`.
std::vector<ItemStack> itemStacksOf(std::string_view text, std::string_view where);

// All that the player can own or count: currencies, energy, heroes, weapons, pets, props, fragments …
// A hero, weapon or pet is owned when its count is above 0; its level is the item's. A new player has
// 0 of everything at level 1.
//
//     ItemManager::instance->AddItem(ItemID::Coin, 100);
//     if (ItemManager::instance->UseItem(ItemID::Diamond, price)) …
//
// Every change is saved at once and then raised (ItemCountChangeEvent, ItemUpgradeEvent). What the table
// "items" lacks can neither be granted nor saved. An item is the same object as long as the game runs,
// also when a newer table arrives.
class ItemManager : public Current<ItemManager>, TableListener {
public:
    struct Instance {
        ItemManager* operator->() const { return &current(); }
        explicit operator bool() const { return present(); }
    };
    static constexpr Instance instance{};

    ItemManager();
    ~ItemManager();
    Item& GetItem(int id);                         // one the table lacks: an item of that id with default texts
    bool has(int id) const;                        // the table has it
    bool isA(int id, std::string_view tag) const;  // and it is of that kind: "role", "weapon" …
    int count(int id) { return GetItem(id).Count(); }
    bool owns(int id) { return count(id) > 0; }
    int level(int id) { return GetItem(id).Level(); }
    void AddItem(int id, int num) { DealAddItem(id, num, true); }
    void DealAddItem(int id, int num, bool sendLog);              // sendLog: the publisher's spending log hears of it
    bool UseItem(int id, int num) { return use(id, num, true); }  // false, and nothing happens, when there are fewer
    bool UseItem(const Item& item) { return UseItem(item.itemId, item.Count()); }
    bool UseItemWithoutLog(int id, int num) { return use(id, num, false); }
    void SetItemCount(int id, int num);
    void UpgradeItem(int id, int levels);
    void UpgradeItemTo(int id, int levelTo);
    Item CloneItem(int id, int count) { return CloneItem(id, 0, count); }  // a copy that belongs to nobody, for lists
    Item CloneItem(int id, int level, int count);
    std::string GetItemDataString();             // "2_70_1,": id, count and level of all that is owned
    const std::vector<Item*>& getItems() const;  // in the table's order
    std::vector<Item*> getItemsByTag(std::string_view tag) const;
    void parserItems();                   // reads the table again
    static bool IsFristLoadItemConfig();  // the table was never read in this installation

private:
    void reloaded(AnyTable& table) override;
    void OpenSerializedConfigs();
    bool use(int id, int num, bool sendLog);
    struct Inner;
    Inner* const inner;
};
