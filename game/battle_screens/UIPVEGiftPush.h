#pragma once
#include "game/battle/rules/CallHelpDate.h"
#include "game/ui/GameScreen.h"
class Button;
class CallHelpMainPanel;
class Label;
class Tween;

// The last screen of a battle. It offers one thing that makes the team stronger. After a defeat, whoever takes the offer
// goes back into the same battle for free; with nothing left to offer, the revival costs diamonds.
// It also reports a defeat. A win has been reported when it was reached.
class UIPVEGiftPush : public GameScreen<UIPVEGiftPush> {
public:
    static constexpr const char* Name = "UIPVEGiftPush";

    static void Show(bool ret, const std::string& reward);
    // Logs the battle's result, and uploads its score and the team's fight value to the competition.
    static void sendLog(bool won);
    void OnClickCallHelp();
    void OnClickAgain() { OnClose(); }
    void OnClose() override;  // leaves the battle

    static bool isFristEnterPVEResult();  // no battle was won yet
    static void setFristEnterPVEResult(bool first);

    void refresh() override;
    static void describe(Description<UIPVEGiftPush>& d);

private:
    void ShowPage();
    void ShowDefeatHelpUI();
    void PayCallBack(bool isPaySuccess);
    void revive();

    bool bFightRet = false;
    bool isTaken = false;  // the offer was paid for
    CallHelpDate myDate;

    Ref<CallHelpMainPanel> callHelpMainPanel;
    Ref<Node> spSuccess, spDefeat, panel_PriceTotal;
    Ref<Tween> tweenShow;
    Ref<Button> btnCallHelp;
    Ref<Label> bt_label_1, bt_label_2, label_littleTip, labGoods;
};
