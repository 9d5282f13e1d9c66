#pragma once
#include "game/core/Callback.h"
#include "game/core/Ids.h"
#include "game/level_map/rules/DropItem.h"
#include "game/level_map/rules/LevelGiftInfo.h"
#include "game/ui/GameScreen.h"
class GuideNoteUI;
class Label;
class NimAnimation;
class NimPopUpAnimation;
class Sprite;

// A level's gift on the map. With `isResult` the level is won and the player takes the gift; otherwise it is a
// preview, which the next touch closes. It grows out of `tran`, if given. The callback comes once, when it has gone.
// What is taken is what LevelResult has kept, so showing it again gives nothing twice.
class LevelRewardUI : public GameScreen<LevelRewardUI> {
public:
    static constexpr const char* Name = "LevelRewardUI";
    static inline const Ref<LevelRewardUI>& instnce = instance;
    static void Show(bool isResult, LevelId level, int giftId, const Ref<Node>& tran, const CallBack_Void& callback);

    void ShowPage(bool result, LevelId ofLevel, int giftId, const Ref<Node>& tran);
    void Hide();
    void OnCollect();         // a hero or weapon leads on to its screen
    void OnClose() override;  // takes the gift along; a guide's gift wants its button pressed

    void setUp() override;
    void inputStep() override;
    static void describe(Description<LevelRewardUI>& d);

private:
    void showRewards();
    bool isUp() const;
    bool leadsOn() const { return mGiftInfo.type == LevelGiftInfo::TYPE_GO_PAGE && !rewards.empty(); }
    bool take();
    void OnAnimation(NimAnimation&, bool intro, bool finish);

    Ref<NimPopUpAnimation> anima;
    Ref<Label> labTitle, labItem;
    Ref<GuideNoteUI> mNoteUI;
    Ref<Sprite> spAutoIcon;
    Ref<Node> tranRwardContainer, rlEffectForRoleAndWeapon, roleStand, weaponStand, rlItemModel, uiButton, spFinger, btnClose, labGoOn;
    LevelId level;
    LevelGiftInfo mGiftInfo;
    std::vector<DropItem> rewards;
    bool isResult = false, isForce = false;
    CallBack_Void callBackFunc;
};
