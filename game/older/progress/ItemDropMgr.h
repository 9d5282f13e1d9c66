#pragma once
#include "engine/scene/Component.h"
#include "engine/scene/Routine.h"
#include "game/core/ItemManager.h"
#include <vector>

class IOpenTresureBox;

// Treasure boxes whose contents the publisher's server decides: whether one drops, how many the player has, and the three
// items in one.
class ItemDropMgr : public Component {
public:
    static inline Ref<ItemDropMgr> instance;
    float BoxDropRate = 15, boxDropRate = 0;  // percent: for a new level, and in this one
    float delayTime = 2;                      // seconds for the server's answer
    bool waitServerCallback = false;          // the server is to be asked about the third item; each box begins without

    static void LevelInit();
    static bool IsDropBox();
    static void AddBox() { setOwnBox(GetBoxCount() + 1); }
    static int GetBoxCount();
    static void setOwnBox(int count);

    void OpenTresureBox(IOpenTresureBox& target);  // gets the items at once. It must outlive what follows
    // With waitServerCallback it gets them again, the third one only with the server's consent.
    void GetItemDelay() { run(askServer()); }
    void ServerCallback(bool granted);
    static ItemStack GetDropItem(const std::vector<int>& weights);  // item 0: nothing
    static int GetDropItemID(const std::vector<int>& weights);
    static int indexForRoll(const std::vector<int>& weights, int roll);  // roll: 1 to 100
    static std::vector<float> getLotteryProbebility();
    static int GetNextCardDistance();

    void created() override { instance = this; }
    static void describe(Description<ItemDropMgr>& d);

private:
    Routine askServer();

    bool isClientCallback = false;  // the items were handed out
    std::vector<ItemStack> DropItems;
    IOpenTresureBox* openTresurBoxTarget = nullptr;
};
