#pragma once
#include "game/core/Callback.h"
#include "game/events/rules/QuenthVO.h"
#include "game/ui/GameScreen.h"

class BossChest;
class Button;
class Label;
class PositionTween;
class Sprite;

// Settles a fight with the holiday boss as it opens, then shows the experience filling and, for a completed level, the
// chest opening. The buttons work once that has ended. The callback runs once, when the player leaves.
class NewYearActivityResultPanel : public GameScreen<NewYearActivityResultPanel> {
public:
    static constexpr const char* Name = "NewYearActivityResultPanel";
    static void Show(bool win, CallBack_Void callback);

    void OnClose() override;
    void OnClickFightAgain();
    void OnClickOpenWebPage();

    void setUp() override;
    static void describe(Description<NewYearActivityResultPanel>& d);

private:
    bool hasUpgradeLevel() const { return pendingReward > 0; }
    void InitData();
    int pointCount() const { return int(vecSpExpPoint.size()); }
    int pointsLit() const;
    Routine ShowPage();
    Routine fillPoints();
    void finish();
    bool leave();

    Ref<BossChest> chest;
    Ref<PositionTween> BoxTweenPos, TweenPosExp;
    Ref<Node> ExpPointContainer;
    std::vector<Ref<Sprite>> vecSpExpPoint;
    Ref<Button> BtnClose, BtnFight;
    Ref<Label> LabFight, labResult;
    float fStayTime = 1, fExpPointTime1 = 0.04f, fExpPointTimeDelay = 0.3f, fExpPointTime2 = 0.12f;  // seconds

    std::vector<QuenthRwdVO> vecRewardVO;
    int pendingReward = 0;                               // 0: the level isn't completed
    int nPrevExpPointCount = 0, nCurrExpPointCount = 0;  // lit before and after the fight
    bool isBattleWin = false, bHasAnimFinished = false;
    CallBack_Void callfunc;
};
