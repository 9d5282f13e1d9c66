#pragma once
#include "game/core/PayLogInfo.h"
#include "game/growth/GrowValueObj.h"
#include "game/ui/GameScreen.h"
class Button;
class CentredRow;
class Effect;
class FightPoints;
class GrowHeroCorner;
class GuideFinger;
class TrainLevelBar;
struct ItemCountChangeEvent;

// The training screen of the growth line. The player raises five values click by click for coins, or all at once at a
// discount. It remembers what it showed last, and on the next visit reveals what was unlocked in between.
// What is bought is stored at once; the bars only catch up, and no button answers while one of them runs.
class GrowLineMainPanel : public GameScreen<GrowLineMainPanel> {
public:
    static constexpr const char* Name = "UIGrowLineMainPanel";
    static constexpr PayPos PAGE{69};  // in the spending log

    // Unless it was opened from the result of a run, the map comes back when it closes. It always lies on top.
    static void Show(bool isFromInGame, int depth = Depth::Page);
    bool canClick() const;
    bool isDelayOver() const { return bDelayOver; }

    void RefreshGrowValues(GrowType type);
    void RefreshFightPoint();
    void RefreshRightButton();
    void OldGrowValueStatusSave() const;
    void OldGrowValueStatusLoad();
    void ShowCongratulateEffect(const std::string& gain);
    void ShowUpgradeEffect();
    void ShowCheckGrowValueStatus();
    void showTraining(bool shown);  // all that makes way for the wake view

    void OnClickUpGrade(Button& button);
    void DoUpgradeGrowValue(GrowType type);
    void OnClickRightButton();
    void OnClickBuyForUnlock();
    void OnClickToShop();
    void OnClickClose();
    void OnClose() override { OnClickClose(); }

    void setUp() override;
    void refresh() override;
    void animationStep(float) override;
    static void describe(Description<GrowLineMainPanel>& d);

private:
    // A row that waits for its turn after the one-key upgrade.
    struct Raised {
        GrowType type;
        int fromLevel;
    };
    void RefreshPage(bool needShowOld);
    void ShowRealStarNum();
    void CheckGrowValuesStatus();
    void setDelayOver(bool over);
    void endDelay() { setDelayOver(true); }
    void SaveLevelData() const;
    void raiseAll();
    void runBar(GrowType type, int fromLevel, int fromClicks);
    int fightPoints() const;
    GrowValueObj& rowOf(GrowType type) const { return *GrowValueObjList.at(std::size_t(type)); }
    void OnItemCountChangeListener(ItemCountChangeEvent& event);

    int BigSucessChance = 0;  // percent: a click counts twice
    bool isFromInGame = false;
    bool bDelayOver = false;  // the buttons that spend much wait two seconds after the opening, and are grey until then
    std::vector<GrowValuesStatus> oldGrowValueStatusList;
    std::vector<Raised> waitingRows;

    std::vector<Ref<GrowValueObj>> GrowValueObjList;
    Ref<GrowHeroCorner> corner;
    Ref<TrainLevelBar> HasStarObj;
    Ref<FightPoints> FightPointImgsObj;
    Ref<GuideFinger> trainGuideObject;
    Ref<Effect> upgradeEffect, BigSucessEffectObj, CongratulateEffectObj;
    Ref<Label> CongratulateLabel, OldNumLabel, NewNumLabel;
    Ref<CentredRow> oneKeyPrice;
    Ref<Node> RightButtonObj, FightPointObj;
};
