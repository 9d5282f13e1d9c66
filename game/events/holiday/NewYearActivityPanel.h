#pragma once
#include "game/ui/GameScreen.h"

class BossChest;
class Label;
class PositionTween;
class Skeleton2D;

// The holiday boss's page, from which the player enters the fight. A new boss is summoned first, the very first visit
// is guided by two arrows, and then the chest shows what can be won. Until the chest's turn the buttons do nothing.
class NewYearActivityPanel : public GameScreen<NewYearActivityPanel> {
public:
    static constexpr const char* Name = "NewYearActivityPanel";
    static void Show();
    void ShowPage();
    int curBossLevel = 0;  // the completed levels when it was opened

    void OnClose() override;
    void OnClickEnterGame();
    void OnClickGuideQuick();  // sends the present arrow away early

    // The ends of the arrows' tweens
    void ShowGuideLeftStay() { stay(&NewYearActivityPanel::leaveLeft); }
    void ShowGuideRightInto();
    void ShowGuideRightStay() { stay(&NewYearActivityPanel::leaveRight); }
    void ShowGuideRightOutEnd() { unlock(); }

    void enabled() override;
    void refresh() override;
    static void describe(Description<NewYearActivityPanel>& d);

private:
    void showIdleBoss();
    void stay(void (NewYearActivityPanel::*leave)());
    void leaveLeft() { leave(hasBtnLeftGuideQuicked, *tweenPosGuideLeftOut); }
    void leaveRight() { leave(hasBtnRightGuideQuicked, *tweenPosGuideRightOut); }
    void leave(bool& done, PositionTween& wayOut);
    void unlock();
    Routine openChest();
    void putAway();

    Ref<Skeleton2D> boss;
    Ref<BossChest> chest;
    Ref<Node> BoxCover, BtnGuideQuick;
    Ref<Label> LabTitleText, LabDescrText, labLevel, labEnergy;
    Ref<PositionTween> tweenPosGuideLeftIn, tweenPosGuideLeftOut, tweenPosGuideRightIn, tweenPosGuideRightOut;
    float fGuideStayTime = 2.5f;
    bool hasBtnLeftGuideQuicked = true, hasBtnRightGuideQuicked = true;  // that arrow is done
    bool bIsUILocked = true;
};
