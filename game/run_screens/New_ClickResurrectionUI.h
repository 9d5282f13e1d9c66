#pragma once
#include "game/ui/GameScreen.h"
class Button;
class Label;
class Particles;
class ScaleTween;
class Sprite;

// The challenge after a fall: so many taps in a few seconds bring the hero back for nothing. It always ends,
// with him on his feet or with the prompt that sells a revival. The server says how often it comes, how many
// taps it takes, and at which of them a gift pack is offered; game time stands still while that is.
class New_ClickResurrectionUI : public GameScreen<New_ClickResurrectionUI> {
public:
    static constexpr const char* Name = "Panel_NewResurrectionUI";

    static bool ShowPreDieUI();                    // false: not this time, and nothing was opened
    static bool IsShowDeadGiftBox(int showTimes);  // draws the chance
    static int ShowDeadGiftBoxClickTimes();        // the tap after which the pack is offered; −1: none
    void fillBtn();                                // one tap
    void OnClose() override;                       // the back key gives up
    void onSuccess();
    void OnFailed();
    void OnResurrectSuccess();  // the hero rises
    void ShowDieUI();           // opens the prompt that sells a revival

    void enabled() override;
    void disabled() override { endOffer(); }
    void frameStep(float dt) override;
    void interfaceStep(float dt) override;
    static void describe(Description<New_ClickResurrectionUI>& d);

private:
    void showTime();
    void showGiftNote(bool shown);
    void offerGift();
    void OnGiftWanted(bool);
    void endOffer();

    float limitTime = 5;  // seconds
    Ref<Label> timerlabel, RoleTypeLabel, fillamountPercent;
    Ref<Sprite> fillcontent, fillContent_Front, warningMask, portrait;
    Ref<ScaleTween> heart_TW_Scale;
    Ref<Button> btnFill;
    Ref<Node> m_DribbletGiftLab;
    Ref<Particles> hearts;

    int newReeurrectionTimes = 0;  // openings since the game started: the panel is kept that long
    int limitClickTimes = 0, ClickCount = 0, m_ShowDeadGiftBoxClickCount = -1;
    float timer = 0, changeCurveTimeBetween = 0;  // seconds: gone, and until the heart beats faster
    float asked = 0;                              // seconds since the pack was offered
    bool isStartTiming = false, offering = false;
};
