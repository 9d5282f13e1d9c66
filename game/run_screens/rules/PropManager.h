#pragma once
#include "engine/data/Table.h"
#include "game/run_screens/rules/PropShopItem.h"

// The catalogue of props. A newer table may replace every row during play: keep a prop's id, never its row.
class PropManager : public Current<PropManager> {
public:
    PropManager() { props.mayShrink = true; }
    static PropManager& getInstance() { return current(); }
    void Initialize();           // at the start: reads the table, and writes one if there is none
    void createDefaultConfig();  // writes the built-in rows as the table's file, and uses them
    Row<PropShopItem> getPropItem(int id) const { return props.row(id); }
    std::vector<Row<PropShopItem>> getItems(int itemId) const;
    std::vector<Row<PropShopItem>> getItems() const;  // the three that a run offers, in the order of its buttons
private:
    static const char* broken(const PropShopItem& row);
    static const std::vector<PropShopItem> BUILT_IN;  // the display of a run needs at least three rows
    Table<PropShopItem> props{"shop_prop_config", BUILT_IN, &PropShopItem::id, &broken};
};
