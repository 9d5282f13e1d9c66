#pragma once
#include "engine/scene/Component.h"
#include "game/growth/rules/GrowData.h"
class GrowLineUpgradeAnimControll;
class Label;
class PriceFace;
class ProgressBar;
class Sprite;

// One value of the growth line as it is now, or as the training screen showed it last.
struct GrowValuesStatus {
    int Level = 0;
    bool isLock = true;
    int Count = 0;  // clicks made at that level

    static GrowValuesStatus current(GrowType type);
    static GrowValuesStatus remembered(GrowType type);
    void remember(GrowType type) const;
};

// The row of one value on the training screen: open, locked, or at the top level.
class GrowValueObj : public Component {
public:
    void show(GrowType type, const GrowValuesStatus& status);
    void showPrices();          // of the next click, and of unlocking the row
    void showLevel(int level);  // with its bonus
    void shake(float seconds);
    std::string gainWords() const;  // "金币训练+6%"
    GrowType type() const { return shownType; }
    bool looksLocked() const { return UnLockBarObj->active(); }
    Node& upgradeButton() const { return *UpgradeButtonObj; }

    Ref<GrowLineUpgradeAnimControll> animator;
    Ref<ProgressBar> LevelProcess;
    Ref<Label> LevelLabel;
    static void describe(Description<GrowValueObj>& d);

private:
    void showBonus(int bonus);

    GrowType shownType{};
    int shownLevel = 0;
    bool useDiamondLock = true;  // a locked row shows its figure in diamonds
    Ref<Label> NameLabel, AddValueLabel, NeedStarNum, DiamondCostNum;
    Ref<PriceFace> CoinCostNumLabel;
    Ref<Label> note;  // what the bonus means, where its percent don't tell
    Ref<Sprite> icon;
    Ref<Node> ProcessBarObj, UnLockBarObj, UnLockButtonObj, UpgradeButtonObj, DiamondSprite, LevelMaxObj, card;
};
