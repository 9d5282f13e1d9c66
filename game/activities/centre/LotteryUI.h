#pragma once
#include "engine/data/Table.h"
#include "game/activities/rules/Lottery.h"
#include "game/core/ItemManager.h"
#include "game/ui/GameScreen.h"

class Label;
class PositionTween;
class Sprite;

// The activity centre's wheel. The prize is drawn and saved with the payment; the needle then spins up, slows down
// and creeps onto its slot, where it is granted. The screen cannot be closed in between.
class LotteryUI : public GameScreen<LotteryUI>, TableListener {
public:
    static constexpr const char* Name = "LotteryUI";

    void OnStart();
    void StartLottery();  // draws and spins without taking a price
    void EndRotate();     // the free spin ends and the needle settles
    void OnClickBuyVIP();
    void Flush();  // redraws the price line
    void OnClose() override;

    void setUp() override;
    void enabled() override;
    void refresh() override;
    void frameStep(float dt) override;
    static void describe(Description<LotteryUI>& d);

private:
    void reloaded(AnyTable&) override;
    void initData();
    void turnNeedle(float degrees);
    Routine AdjustNeedle();
    void GetAward();

    Lottery lottery;
    Ref<Node> cheers;
    Ref<Node> needle, awardBlock, awardObjects, label;
    Ref<Sprite> spCurrencyLogo;
    Ref<Label> price, vipLabel, odds;
    Ref<PositionTween> vipPanel;
    bool vipAnswered = false;  // The player has asked for VIP. Whatever the answer, it isn't offered again until the next showing.
    bool startRot = false, canClose = true;
    float rotTime = 0;                  // seconds since the spin began
    float angle = 0;                    // of the needle, clockwise from the top, 0 to 360
    int IntAngle = 0, targetAward = 0;  // the slot under the needle, and the drawn one
    ItemStack award;
    int pending = 0;  // the award's number in PendingRewards
};
