#include "game/run_screens/display/QuenthHelp.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/PlayerUtils.h"
#include "game/events/holiday/NewYearActivityHelpPanel.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/facade/NimUIInterface.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/display/HurtVeil.h"
#include "game/run_screens/display/RunGuide.h"
#include "game/run_screens/display/RunTips.h"
#include "game/run_screens/display/Shout.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/SDKManager.h"

static constexpr const char* KEY_TAUGHT = "has_played_quenth_help_guide";
static constexpr int SHOW_TARGETS = 2;  // a tag of BeginQTE: shows again what the event had hidden

static EQuenthHelpType helpType() { return NewYearActivityManager::instance->GetQuenthHelpType(); }

void QuenthHelp::Reset() {
    isSprineBossNoHP = isSprineBossInQTE = isInHelpGuide = false;
    angry->hide();
    ResetQuenthHelpBtnTweenPos();
}

void QuenthHelp::displayShown() {
    isSprineBossNoHP = isSprineBossInQTE = bIsQuenthHelpBtnInScreen = false;
    if (std::exchange(isInHelpGuide, false))
        ContinueGame();  // no lesson will come to end the pause
}

void QuenthHelp::PlayQuenthAngryFly() {
    if (!angry->node().active() || !tweenQuenthHelp->node().active())
        GameEventDispatcher::dispatcherEvent(BeginQTE(0, SHOW_TARGETS));
    // Only if a friend will come: nothing else would end the pause. While a super skill hides the display, nobody comes.
    if (inPlay() && !PlayerUtils::GetInt(KEY_TAUGHT) && !bIsQuenthHelpBtnInScreen && helpType() != EQuenthHelpType::None)
        isInHelpGuide = PauseBossGame();
    GameRunUI::instance->hurt->showSteady();
    angry->show();
}

// --- The friend ---

void QuenthHelp::PlayQuenthHelpBtnInToScreen() {
    if (bIsQuenthHelpBtnInScreen || helpType() == EQuenthHelpType::None)
        return;
    ModelLevel_Game_UI_Connector& connector = *ModelLevel_Interface::getInterface();
    spRoleImg->setPicture(connector.GetQuenthHelpRoleSpriteName(), connector.GetQuenthHelpRoleSpriteAtlas());
    LabBtnHelpText->setText(spRoleImg->picture() == "enter_hero6_icon" ? "珑的帮助" : "岚的帮助");
    bIsQuenthHelpBtnInScreen = true;
    tweenQuenthHelp->node().setActive(true);
    tweenQuenthHelp->restart();
}
void QuenthHelp::PlayQuenthHelpBtnInToScreenEnd() {
    if (!bIsQuenthHelpBtnInScreen)  // he has slid out
        tweenQuenthHelp->node().setActive(false);
    else if (std::exchange(isInHelpGuide, false))
        GameRunUI::instance->showGuide(RunGuide::Friend);
}
void QuenthHelp::PlayQuenthHelpBtnOutFromScreen() {
    if (std::exchange(bIsQuenthHelpBtnInScreen, false))
        tweenQuenthHelp->playBack();
}
void QuenthHelp::ResetQuenthHelpBtnTweenPos() {
    bIsQuenthHelpBtnInScreen = false;
    tweenQuenthHelp->node().setActive(false);
}

void QuenthHelp::OnClickQuenthHelp() {
    LogSender::SendPageLog(false, "GameRun界面", "Marrik帮助");
    RunGuide& guide = *GameRunUI::instance->guide;
    if (std::exchange(isInHelpGuide, false) || guide.pointsAt(tweenQuenthHelp->node()))
        guide.HideGuide();
    else if (isSprineBossNoHP || isSprineBossInQTE)
        return RunTips::show("暂时无法提供帮助");
    else if (!PauseBossGame())
        return;
    PlayerUtils::Save(KEY_TAUGHT, 1);
    NewYearActivityHelpPanel::Show(helpType(), {this, &QuenthHelp::ContinueGame});
}

void QuenthHelp::decline() {
    RunGuide& guide = *GameRunUI::instance->guide;
    if (!guide.pointsAt(tweenQuenthHelp->node()))
        return;
    guide.HideGuide();
    PlayerUtils::Save(KEY_TAUGHT, 1);
    ContinueGame();
}

bool QuenthHelp::PauseBossGame() {
    if (!NimUIInterface::gameInterface->PauseGame())
        return false;
    SDKManager::channel().OnGamePause();
    NimUIInterface::instance->setGameRunPause(true, this);
    GameDataManager::setStatus(GameStatus::Paused);
    return true;
}
void QuenthHelp::ContinueGame() {
    NimUIInterface::instance->setGameRunPause(false, this);
    GameDataManager::setStatus(GameStatus::Running);
}

void QuenthHelp::describe(Description<QuenthHelp>& d) {
    using T = QuenthHelp;
    CHILDREN(d, angry);
    d.child("friend", &T::tweenQuenthHelp);
    CHILDREN(d, spRoleImg, LabBtnHelpText);
}
