#include "game/level_map/LevelOverRewardUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Shake.h"
#include "game/core/PendingRewards.h"
#include "game/level_map/LevelRewardItemUI.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/sdk/TarnellSDK.h"
#include "game/sounds/UIMusicManager.h"
#include "game/ui/animations/NimAnimation.h"

static constexpr Vec3 WAGS{0, 0, 8};     // degrees
static constexpr float WAGS_FOR = 0.4f;  // seconds

void LevelOverRewardUI::Show(const std::vector<DropItem>& drops, const CallBack_Void& evt, RewardType type, bool showWord, int pending) {
    const Ref<LevelOverRewardUI> screen = open(Depth::Reward);
    screen->collect();  // a list that is still up makes way
    screen->showWord = showWord;
    screen->ShowPageByType(type);
    screen->ShowPage(drops, evt, pending);
}
void LevelOverRewardUI::setUp() { anima->callback.add(this, &LevelOverRewardUI::OnAnimation); }
void LevelOverRewardUI::ShowPageByType(RewardType type) {
    rwdType = type;
    vipSprite->setActive(rwdType == RewardType::TypeVIP);
    textureReal->setActive(rwdType == RewardType::TypeRealGift);
}
void LevelOverRewardUI::ShowPage(const std::vector<DropItem>& drops, const CallBack_Void& evt, int waiting) {
    rewards = rwdType == RewardType::TypeRealGift ? std::vector<DropItem>() : drops;
    pending = waiting ? waiting : LevelResult::keep(rewards);
    onCloseEvt = evt;
    LevelRewardItemUI::layOut(*tranRwardContainer, rewards);
    UIMusicManager::instance->PlayRoleGift();
    anima->startIntro();
}

void LevelOverRewardUI::collect() {
    if (PendingRewards::collect(std::exchange(pending, 0)) && showWord)
        LevelRewardItemUI::tell(rewards);
}
void LevelOverRewardUI::OnCollect() {
    if (anima->mStatus == AnimaStatus::OUTRO || anima->mStatus == AnimaStatus::HIDE)
        return;
    collect();
    UIMusicManager::instance->PlayNoteCollectWeapon();
    if (rwdType == RewardType::TypeRealGift) {
        hide();
        TarnellSDK::openOldRank("", "reward");
    } else if (rwdType == RewardType::TypeCupReward)
        finish();
    else
        anima->startOutro();
}
void LevelOverRewardUI::OnClose() { Shake::turn(*btnCollect, WAGS, WAGS_FOR); }
void LevelOverRewardUI::OnAnimation(NimAnimation&, bool intro, bool finished) {
    if (!intro && finished)
        finish();
}
void LevelOverRewardUI::finish() {
    hide();
    std::exchange(onCloseEvt, {})();
}

void LevelOverRewardUI::describe(Description<LevelOverRewardUI>& d) {
    using UI = LevelOverRewardUI;
    d.child("body", &UI::anima);
    CHILDREN(d, vipSprite, textureReal);
    d.child("cells", &UI::tranRwardContainer);
    CHILDREN(d, btnCollect);
    MESSAGES(d, OnCollect);
}
