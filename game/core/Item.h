#pragma once
#include <string>
template <class T> class Description;

// One thing that the player can own: its row in the table "items", and how many of it there are.
class Item {
public:
    int itemId = 0;
    std::string name = "物品名称", spriteName = "xr_zuanshi";
    int price = 0;
    std::string description = "描述信息", commond = "custom function", tag;
    int quality = 0;

    int Count() const { return count; }
    int Level() const { return level; }          // −1: the table lacks this item
    void setCount(int value) { count = value; }  // in memory only
    void setLevel(int value) { level = value; }
    int possibleLevel(int value) const;  // that level, or the first one if a hero, a weapon or a pet can't have it
    void Init();                         // count and level from the saved game
    void InitOld();                      // the same from where early versions kept them, under plain keys
    void Save() const;
    static void describe(Description<Item>& d);

private:
    int count = 0, level = -1;
};
