#pragma once
#include "engine/data/Table.h"
#include "game/core/Item.h"
#include "game/core/ItemID.h"

// A number of one item, in a reward, a pack or a price.
struct ItemStack {
    int itemId = 0, count = 0;
    int level = 0;  // the third number of an entry, where a table has one

    enum class Ids { Known, OrFragment, Any };  // OrFragment: −1 stands for the fragment that the player collects
};
// Reads "2_100,1040_5" as two stacks. An entry that can't be read, or names no item, is left out and logged along with `where`.
std::vector<ItemStack> itemStacksOf(std::string_view text, std::string_view where, ItemStack::Ids ids = ItemStack::Ids::Known);

// Everything that the player can own or count: currencies, energy, heroes, weapons, pets, props, fragments and more. A
// hero, weapon or pet is owned if its count is above 0, and its level is that of the item. A new player has 0 of
// everything at level 1.
//
//     ItemManager::instance->AddItem(ItemID::Coin, 100);
//     if (ItemManager::instance->UseItem(ItemID::Diamond, price)) …
//
// Every change is saved at once and then raised as an event (ItemCountChangeEvent, ItemUpgradeEvent). An item that the
// table "items" lacks can be neither granted nor saved. An Item stays the same object as long as the game runs, even when
// a newer table arrives.
class ItemManager : public Current<ItemManager>, TableListener {
public:
    static constexpr Instance instance{};

    ItemManager();
    ~ItemManager();
    Item& GetItem(int id);                         // for an id that the table lacks: an item with the default texts
    bool has(int id) const;                        // the table has this item; not the row that stands for nothing
    bool isA(int id, std::string_view tag) const;  // the table has it with this tag: "role", "weapon" …
    int count(int id) { return GetItem(id).Count(); }
    bool owns(int id) { return count(id) > 0; }
    int level(int id) { return GetItem(id).Level(); }
    void AddItem(int id, int num) { DealAddItem(id, num, true); }
    void DealAddItem(int id, int num, bool sendLog);              // sendLog: the publisher's spending log records it
    bool UseItem(int id, int num) { return use(id, num, true); }  // false if there are fewer; nothing is taken then
    bool UseItem(const Item& item) { return UseItem(item.itemId, item.Count()); }
    bool UseItemWithoutLog(int id, int num) { return use(id, num, false); }
    void SetItemCount(int id, int num);
    void UpgradeItem(int id, int levels);
    void UpgradeItemTo(int id, int levelTo);
    Item CloneItem(int id, int count) { return CloneItem(id, 0, count); }  // a copy for lists, which is never saved
    Item CloneItem(int id, int level, int count);
    std::string GetItemDataString();             // "2_70_1,": id, count and level of everything that is owned
    const std::vector<Item*>& getItems() const;  // in the table's order
    std::vector<Item*> getItemsByTag(std::string_view tag) const;
    void parserItems();                   // reads the table again
    static bool IsFristLoadItemConfig();  // the table has never been read in this installation

private:
    void reloaded(AnyTable& table) override;
    void OpenSerializedConfigs();
    bool use(int id, int num, bool sendLog);
    struct Inner;
    Inner* const inner;
};
