#pragma once
template <class T> class Description;

// So many of one item, as levels, gifts and rewards name it: a row of the table "DropConfig".
struct DropItem {
    int Item_Index = 0;
    int Item_ID = 0, Item_num = 0;
    static void describe(Description<DropItem>& d);
};
