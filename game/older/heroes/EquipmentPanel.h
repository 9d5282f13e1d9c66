#pragma once
#include "game/older/SlidePanel.h"
#include "game/older/progress/Equipment.h"
#include <string>

class Button;
class Label;
class Sprite;
enum class UIStateSet;

// What the two equipment panels share: one equipment's conditions and rewards, and the buttons that claim it, buy it, or
// buy all six.
class EquipmentPanel : public SlidePanel {
public:
    int ItemId = 0;  // below 0: the hero has them all, and nothing is offered

    void showItem(int index) {
        ItemId = index;
        FlushAll();
    }
    void FlushAll() override;  // also marks and pays for conditions that are met now
    void onAchieveAwards();
    void onQuickAcheive();
    void BuyAllItems();
    void TimeToGetAllReward();
    void EquipAllItems();
    void GetAllRewards(int hero, int index);  // grants and announces them, even if they were claimed before
    static void GetRewardsCost(std::string_view kindText, bool expendable, int amount);  // takes runes, but never coins
    // True if a quick completion is pointless: the rewards are claimed, or the hero is locked, which a tip then says.
    bool CheckTipsShow(int heroItem, UIStateSet state) const;

    void enabled() override;
    static void describe(Description<EquipmentPanel>& d);

protected:
    virtual void refuseUnfinished() {}

private:
    Equipment shown() const;
    void showConditions();
    void showRewards();
    void showStrip();
    void showButtons(bool complete, bool claimed);

    Ref<Sprite> CurEquipIcon, getwords;
    Ref<Label> CurEquipName, reward_pro1, reward_pro2, reward_pros_value, cost;
    Ref<Node> mission1, mission2, EquipsAllSystem;
    Ref<Button> acheiveBtn, quickone;
    Colour normal, Unnormal;  // of a reward that counts, and of one that is only shown
    bool opening = false;     // ItemId isn't known yet
};
