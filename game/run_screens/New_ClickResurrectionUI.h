#pragma once
#include "game/ui/GameScreen.h"
class Button;
class Label;
class Particles;
class ScaleTween;
class Sprite;

// The challenge after the hero's death: enough taps within a few seconds revive him for free. Otherwise the prompt that
// sells a revival follows. The server decides how often the challenge comes, how many taps it takes, and at which tap
// a gift pack is offered; game time stands still during that offer.
class New_ClickResurrectionUI : public GameScreen<New_ClickResurrectionUI> {
public:
    static constexpr const char* Name = "Panel_NewResurrectionUI";

    static bool ShowPreDieUI();                    // false if it doesn't come this time
    static bool IsShowDeadGiftBox(int showTimes);  // a random draw, unless it was shown too often
    static int ShowDeadGiftBoxClickTimes();        // the number of the tap that offers the pack; −1 without an offer
    void fillBtn();                                // one tap
    void OnClose() override;                       // the back key gives up
    void onSuccess();
    void OnFailed();
    void OnResurrectSuccess();  // revives the hero
    void ShowDieUI();           // opens the prompt that sells a revival

    void enabled() override;
    void disabled() override { endOffer(); }
    void frameStep(float dt) override;
    void interfaceStep(float) override;
    static void describe(Description<New_ClickResurrectionUI>& d);

private:
    void showTime();
    void showGiftNote(bool shown);
    void offerGift();
    void OnGiftWanted(bool);
    void endOffer();

    float limitTime = 5;  // seconds
    Ref<Label> timerlabel, RoleTypeLabel, fillamountPercent, m_DribbletGiftLab;
    Ref<Sprite> fillcontent, fillContent_Front, warningMask, portrait;
    Ref<ScaleTween> heart_TW_Scale;
    Ref<Button> btnFill;
    Ref<Particles> hearts;

    int newReeurrectionTimes = 0;  // openings since the game started, as the panel is never destroyed
    int limitClickTimes = 0, ClickCount = 0, m_ShowDeadGiftBoxClickCount = -1;
    float timer = 0, changeCurveTimeBetween = 0;  // seconds that have passed, and until the heart beats faster
    bool isStartTiming = false, offering = false;
};
