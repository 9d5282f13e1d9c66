#pragma once
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"
class Button;
class Label;
class LevelRewardInDescUI;
class LittleLevelData;
class Sprite;
class VIPRewardUI;

// The screen before a level: what it asks, costs and brings. The player starts it here, or unlocks it
// when he lacks stars. The rules are LevelStart's. Set the cell Game_Level_Type first:
//
//     GameDataManager::setVal(G_DataType::Game_Level_Type, 0);
//     GameLevelDescUI::Show(LevelId(3));
class GameLevelDescUI : public GameScreen<GameLevelDescUI> {
public:
    static constexpr const char* Name = "GameLevelDescPanel";
    static void Show(LevelId levelId, int specialFromLevel = 0);  // above 0: entered from the special level beside that one

    void OnStart();      // an upgrade may be suggested first
    void OnStartGame();  // pays and starts; who lacks energy is offered some
    void OnUnlockLevel();
    void OnClickVIPButton();
    void OnClose() override;

    static void describe(Description<GameLevelDescUI>& d);

private:
    const LittleLevelData& data() const;
    void RefreshPage();
    void RefreshVIPPanel();
    void showTarget();
    void showWayIn();
    bool CheckNeedNoteUpgrade();  // true: a prompt opened, and starts the level when the player insists
    bool dealUnlock();
    void OnUnlockResult(bool success, int, int);

    Ref<Label> labTitle, labNumber, labTarget, labCost, labNeedStar, labPrice;
    Ref<Sprite> spTarget;
    Ref<Node> rlDropItems, noDrops, rlUnlock, hit;
    Ref<Button> btnStar;
    Ref<LevelRewardInDescUI> mRewardUI;
    Ref<VIPRewardUI> mVipRewardUI;
    LevelId curLevelId;
    int specialFromLevel = 0;
};
