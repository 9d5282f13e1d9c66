#pragma once
#include "engine/scene/Component.h"
#include "game/basics/ItemType.h"

// What runs for a while in a run: double coins, protection, a transformation … One time for each kind;
// starting one that runs sets its time anew. The times stand still while the run is paused or the super
// skill plays.
class ItemsFactory : public Component {
public:
    static constexpr int ITEM_COUNT = 7;
    static Ref<ItemsFactory> factory;
    std::vector<Ref<Node>> models;  // by kind: shown while it runs; may be null

    bool UseItem(ItemType type, float seconds);  // false: not now
    bool CheckUseItem(ItemType type) const;
    bool CheckAItemUsed(ItemType type) const { return GetItemValue(type) > 0; }                                 // it runs
    bool CheckItemsUsed() const;                                                                                // any of them runs
    bool IsItemInvisible() const { return CheckAItemUsed(ITEM_PROTECT) || CheckAItemUsed(ITEM_SHAPECHANGED); }  // nothing hurts the hero
    bool IsItemProtected() const { return CheckAItemUsed(ITEM_PROTECT); }
    void ClearProtectedItem();                                                       // a hit used it up
    float GetItemValue(ItemType type) const;                                         // seconds left
    void SetItemValue(ItemType type, float seconds);                                 // without what starting and ending do
    void StartChangeItemEffect(float playerHeight, float multiple, Vec3 headPoint);  // the look of a transformation
    void Reset();

    void created() override { factory = this; }
    void frameStep(float dt) override;
    static void describe(Description<ItemsFactory>& d);

private:
    static bool has(ItemType type) { return unsigned(type) < ITEM_COUNT; }
    void end(ItemType type);
    void showModel(ItemType type);
    float itemLastTime[ITEM_COUNT] = {};
};
