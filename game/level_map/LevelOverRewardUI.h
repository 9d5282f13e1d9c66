#pragma once
#include "game/core/Callback.h"
#include "game/level_map/rules/DropItem.h"
#include "game/ui/GameScreen.h"
class NimAnimation;

enum class RewardType {
    TypeComm,
    TypeVIP,
    TypeYarrow,
    TypeRealGift,  // it comes by post: there is no list, and the publisher's page follows
    TypeCupReward  // goes at once when it is taken
};

// Hands the player a list of rewards. They are his from the call on: if the game ends before he takes
// them, he finds them at the next start. Taking them is the only way out; then the callback comes.
//
//     LevelOverRewardUI::Show(drops, {this, &GameLevelOverUI::GetVIPReward}, RewardType::TypeVIP, true);
class LevelOverRewardUI : public GameScreen<LevelOverRewardUI> {
public:
    static constexpr const char* Name = "LevelOverRewardUI";
    static inline const Ref<LevelOverRewardUI>& instnce = instance;
    // showWord: a tip names them. `pending`: their number, when they wait in PendingRewards already.
    static void Show(const std::vector<DropItem>& drops, const CallBack_Void& evt, RewardType type, bool showWord, int pending = 0);

    void ShowPageByType(RewardType type);
    void ShowPage(const std::vector<DropItem>& drops, const CallBack_Void& evt, int pending = 0);
    void OnCollect();
    void OnClose() override;  // the back key points at the button

    void setUp() override;
    static void describe(Description<LevelOverRewardUI>& d);

private:
    void collect();
    void OnAnimation(NimAnimation&, bool intro, bool finish);
    void finish();

    Ref<NimAnimation> anima;
    Ref<Node> vipSprite, textureReal, tranRwardContainer, btnCollect;
    std::vector<DropItem> rewards;
    int pending = 0;
    CallBack_Void onCloseEvt;
    RewardType rwdType = RewardType::TypeComm;
    bool showWord = false;
};
