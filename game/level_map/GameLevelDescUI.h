#pragma once
#include "game/core/RunChoice.h"
#include "game/ui/GameScreen.h"
class Button;
class CentredRow;
class Label;
class LevelRewardInDescUI;
class LittleLevelData;
class PriceFace;
class Skeleton2D;
class Sprite;
class VIPRewardUI;
class Widget;

// The screen before a level: what it asks, costs and brings. The player starts it here, or unlocks it
// when he lacks stars. The rules are LevelStart's.
//
//     GameLevelDescUI::Show(LevelId(3));
class GameLevelDescUI : public GameScreen<GameLevelDescUI> {
public:
    static constexpr const char* Name = "GameLevelDescPanel";
    static void Show(LevelId levelId, int specialFromLevel = 0);  // of the map. Above 0: entered from the special level beside that one
    static void Show(const RunChoice& choice, int specialFromLevel = 0);

    void OnStart();                          // an upgrade may be suggested first
    void OnStartGame() { dealStartGame(); }  // the player insists in the upgrade prompt
    void OnUnlockLevel() { dealUnlock(false, -1); }
    void OnClickVIPButton();
    void OnClose() override;

    static void ShowSnow();  // for a layout that wants snow over the screen
    void RefreshPage();
    void RefreshVIPPanel();
    void SetTitle(std::string_view text);
    bool CheckNeedNoteUpgrade();              // true if a prompt opened
    void dealStartGame();                     // pays and starts; a player who lacks energy is offered some
    void dealUnlock(bool force, int addNum);  // with too few diamonds it offers a top-up, unless `force`
    void OnUnlockResult(bool success, int stars, int);

    void refresh() override;
    static void describe(Description<GameLevelDescUI>& d);

private:
    void onShowSnow() { ShowSnow(); }  // A message needs a member function.
    const LittleLevelData& data() const;
    void showCost();
    void showTarget();
    void foldDropBox(bool folds);
    void showWayIn();

    Ref<Label> labTitle, labNumber, labTarget, labCost, labNeedStar;
    Ref<Sprite> spTarget;
    Ref<Node> rlDropItems, rlDrop, rlUnlock, hit, window, lower;
    Ref<Widget> panel;
    Ref<CentredRow> rlCost;
    Ref<PriceFace> unlockPrice;
    Ref<Button> btnStar;
    Ref<Skeleton2D> SkeletonSnowFight;
    Ref<LevelRewardInDescUI> mRewardUI;
    Ref<VIPRewardUI> mVipRewardUI;
    RunChoice::Kind kind = RunChoice::MapLevel;
    LevelId curLevelId;
    int specialFromLevel = 0;
};
