#pragma once
#include "game/core/RunChoice.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/ui/GameScreen.h"
class Button;
class CountUp;
class LevelRewardInDescUI;
class ResultStars;
class VIPRewardUI;

// The result of a level, as the run has left it in GameDataManager. All that was earned is saved in the call
// that opens the screen. After a win the screen shows it step by step: the stars, their rewards, a VIP's reward and
// the rise of the train level. A player who leaves earlier gets the rest as he goes.
class GameLevelOverUI : public GameScreen<GameLevelOverUI> {
public:
    static constexpr const char* Name = "GameLevelOverPanel";
    static void Show();  // does nothing while it is shown

    void OnClickBtnLeft();                        // the level again; after three stars, training
    void OnClickBtnRight();                       // the map; after a failure, training
    void OnClickBtnMiddle() { DealNextLevel(); }  // the only one of a level that has no place on the map
    void OnClickBuyVIP();
    void OnClose() override;  // the map, but not while the stars come

    void Refresh();
    void checkResult();
    void CheckStar();
    void RefreshReward();  // the title and the runes found; starts the stars of a win
    void RefreshVIPPanel();
    void ShowCoinAddAlertTip();

    // The steps after a win, in order.
    void checkNeedShowReward();
    void ShowReward(int star);
    void ShowRewardAnima();
    void OnRewardPanelClose() { checkNeedShowReward(); }
    void ShowGrowLineChangePlayUI();  // for a VIP, his own reward comes before it
    void PlayGetVIPReward();
    void ShowVIPReward();
    void GetVIPReward() { showTrainGain(); }
    void EndAnima();

    void DealNextLevel();
    void DealReStart();

    void setUp() override;
    void refresh() override;  // the price of VIP
    static void describe(Description<GameLevelOverUI>& d);

private:
    const LittleLevelData& data() const;
    void showStarRows();
    void showFigures();
    void showButtons();
    bool perfect() const;
    void OnStarLanded(int star);
    void showTrainGain();
    void leave();

    Ref<Node> rlWin, rlLose, comfort, rlDropItems, buttonNormal, buttonSpecial;
    Ref<CountUp> labScore, labScoreAdd, labCoins;
    Ref<Button> btnLeft, btnRight;
    Ref<ResultStars> stars;
    Ref<LevelRewardInDescUI> mRewardUI;
    Ref<VIPRewardUI> mVipRewardUI;
    RunChoice::Kind kind = RunChoice::MapLevel;
    LevelId curLevelId;
    LevelResult result;
    bool isLocked = false;           // the stars are coming
    bool showPlayVIPReward = false;  // the stars' rewards were taken, so a VIP's may follow
};
