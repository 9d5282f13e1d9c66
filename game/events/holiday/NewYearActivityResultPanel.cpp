#include "game/events/holiday/NewYearActivityResultPanel.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/Sprite.h"
#include "game/activities/Celebration.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PendingRewards.h"
#include "game/core/StrayTaps.h"
#include "game/core/Tips.h"
#include "game/events/holiday/BossChest.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/level_map/rules/ModelLevel_Game_UI_Connector.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/TarnellSDK.h"
#include <algorithm>
#include <cmath>

static constexpr const char *LIT = "carbon-jindu1", *UNLIT = "carbon-jindu2";
static constexpr int SOUND_REWARDS = 1, SOUND_CHEST = 2, SOUND_POINT = 3;

static NewYearActivityManager& activity() { return NewYearActivityManager::current(); }
static ModelLevel_Game_UI_Connector& game() { return *ModelLevel_Interface::getInterface(); }

void NewYearActivityResultPanel::Show(bool win, CallBack_Void callback) {
    if (isOpen())  // one fight is settled once
        return;
    NewYearActivityResultPanel& screen = *open();
    screen.callfunc = callback;
    screen.isBattleWin = win;
    screen.BtnClose->setEnabled(false);
    screen.BtnFight->node().setActive(false);
    screen.InitData();
    screen.run(screen.ShowPage());
}

void NewYearActivityResultPanel::setUp() {
    for (Node& point : node().below("points")->children()) {
        vecSpExpPoint.push_back(point.component<Sprite>());
        point.setActive(false);
    }
}

int NewYearActivityResultPanel::pointsLit() const {
    const double share = double(activity().CurQuenthExp()) / activity().CurQuenthExpNeed();
    return int(std::clamp(std::ceil(share * pointCount()), 0.0, double(pointCount())));
}

void NewYearActivityResultPanel::InitData() {
    vecRewardVO = activity().GetCurQuenthRwdVO();
    nPrevExpPointCount = pointsLit();
    pendingReward = activity().settle(isBattleWin, GameDataManager::getVali(G_DataType::Kill_NPC));
    nCurrExpPointCount = hasUpgradeLevel() ? pointCount() : pointsLit();
    chest->fill(vecRewardVO);
    labResult->setText(hasUpgradeLevel() ? "挑战成功" : "再接再厉");
    LabFight->setText(hasUpgradeLevel() ? "继续挑战" : "重新挑战");
}

Routine NewYearActivityResultPanel::ShowPage() {
    chest->showOpen();
    AWAIT(seconds(fStayTime));
    game().PlayAnimEffect(SOUND_REWARDS);
    AWAIT(seconds(chest->rewardsIn()));
    AWAIT(seconds(chest->shut()));
    chest->showShut();
    AWAIT(fillPoints());
    if (hasUpgradeLevel()) {
        ExpPointContainer->setActive(false);
        BoxTweenPos->restart();
        AWAIT(seconds(BoxTweenPos->duration));
        game().PlayAnimEffect(SOUND_CHEST);
        AWAIT(seconds(chest->open()));
        Celebration::burst(chest->node());
        AWAIT(seconds(chest->rewardsOut()));
    }
    finish();
}

Routine NewYearActivityResultPanel::fillPoints() {
    TweenPosExp->restart();
    for (int i = 0; i < pointCount(); ++i) {
        vecSpExpPoint[std::size_t(i)]->setPicture(i < nPrevExpPointCount ? LIT : UNLIT);
        vecSpExpPoint[std::size_t(i)]->node().setActive(true);
        AWAIT(seconds(fExpPointTime1));
    }
    AWAIT(seconds(fExpPointTimeDelay));
    for (int i = nPrevExpPointCount; i < nCurrExpPointCount; ++i) {
        game().PlayAnimEffect(SOUND_POINT);
        vecSpExpPoint[std::size_t(i)]->setPicture(LIT);
        AWAIT(seconds(fExpPointTime2));
    }
    AWAIT(seconds(fExpPointTimeDelay));
}

void NewYearActivityResultPanel::finish() {
    bHasAnimFinished = true;
    BtnClose->setEnabled(true);
    BtnFight->node().setActive(true);
    StrayTaps::ignoreUntilSeen(BtnFight->node());  // it may begin the next fight, which costs energy
    if (!hasUpgradeLevel())
        return;
    PendingRewards::collect(pendingReward);
    std::string tip;
    for (const QuenthRwdVO& reward : vecRewardVO)
        tip += reward.Desc + "\n";
    Tips::show(tip);
}

// False: it is too early, or the player has left already.
bool NewYearActivityResultPanel::leave() {
    if (!std::exchange(bHasAnimFinished, false))
        return false;
    std::exchange(callfunc, {})();
    close();
    return true;
}

void NewYearActivityResultPanel::OnClose() {
    if (leave())
        game().NextLevel();
}

void NewYearActivityResultPanel::OnClickFightAgain() {
    if (hasUpgradeLevel())
        return OnClose();
    if (!leave())
        return;
    LogSender::SendPageLog(false, "年兽结算界面", "重新挑战");
    ModelLevel_Interface::GameLevelDescPlay();
}

void NewYearActivityResultPanel::OnClickOpenWebPage() { TarnellSDK::openOldRank("", "boss"); }

void NewYearActivityResultPanel::describe(Description<NewYearActivityResultPanel>& d) {
    FIELDS(d, fStayTime, fExpPointTime1, fExpPointTimeDelay, fExpPointTime2);
    CHILDREN(d, chest, BoxTweenPos, TweenPosExp, ExpPointContainer, BtnClose, BtnFight, LabFight, labResult);
    MESSAGES(d, OnClickFightAgain, OnClickOpenWebPage);
}
