#include "game/level_map/LevelRewardUI.h"
#include "engine/app/Input.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/level_map/GuideNoteUI.h"
#include "game/level_map/LevelRewardItemUI.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/sounds/UIMusicManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/animations/NimPopUpAnimation.h"

static constexpr float PREVIEW_STAYS = 5;  // seconds
static constexpr float TIP_AT = 280;       // below the chapter's name

void LevelRewardUI::Show(bool isResult, LevelId level, int giftId, const Ref<Node>& tran, const CallBack_Void& callback) {
    if (!ModelLevel_ReadDatas::Alldata->GetGiftInfo(giftId))
        return callback();
    const Ref<LevelRewardUI> screen = open(Depth::OverDialog);

    screen->callBackFunc = callback;
    screen->ShowPage(isResult, level, giftId, tran);
}
void LevelRewardUI::setUp() { anima->callback.add(this, &LevelRewardUI::OnAnimation); }

// --- What it shows ---

void LevelRewardUI::ShowPage(bool result, LevelId ofLevel, int giftId, const Ref<Node>& tran) {
    isResult = result;
    level = ofLevel;
    mGiftInfo = *ModelLevel_ReadDatas::Alldata->GetGiftInfo(giftId);
    rewards = ModelLevel_ReadDatas::Alldata->drops(mGiftInfo.rewardIds);
    const bool owned = leadsOn() && ItemManager::instance->owns(rewards[0].Item_ID);
    isForce = isResult && mGiftInfo.isGuid && !owned;
    labTitle->setText(textOf("第{}关{}", level.value, isResult ? "大礼包" : "过关奖励"));
    uiButton->setActive(isResult);
    uiButton->component<Button>()->setText(owned ? "去看看" : "领 取");
    spFinger->setActive(isResult && mGiftInfo.isGuid);
    btnClose->setActive(isResult && !isForce);
    labGoOn->setActive(!isResult);
    mNoteUI->Hide(true);
    if (isResult)
        UIMusicManager::instance->PlayRoleGift();
    else
        mNoteUI->Show(mGiftInfo.showMsg);
    showRewards();
    anima->mTarget = tran;
    anima->timerToEnd = isResult ? 0 : PREVIEW_STAYS;
    anima->startIntro();
}
void LevelRewardUI::showRewards() {
    if (rlItemModel)
        rlItemModel->destroy();
    rlEffectForRoleAndWeapon->setActive(leadsOn());
    LevelRewardItemUI::layOut(*tranRwardContainer, leadsOn() ? std::vector<DropItem>() : rewards);
    if (!leadsOn())
        return;
    const Item& item = ItemManager::instance->GetItem(rewards[0].Item_ID);
    rlItemModel = ModelLevel_Interface::getInterface()->AddItemModel(item, item.tag == "weapon" ? *weaponStand : *roleStand);
    spAutoIcon->setPicture(rlItemModel ? "" : item.spriteName);
    labItem->setText(ItemManager::instance->owns(item.itemId) ? item.name + "（已拥有）" : item.name);
}

// --- It goes ---

bool LevelRewardUI::isUp() const { return anima->mStatus == AnimaStatus::SHOW || anima->mStatus == AnimaStatus::INTRO; }
bool LevelRewardUI::take() {
    const Row<LittleLevelData> won = ModelLevel_ReadDatas::Alldata->GetLittleLevelData(level);
    if (!isResult || !won || !LevelResult::takeGift(*won))
        return false;
    LevelRewardItemUI::tell(rewards, TIP_AT);
    UIMusicManager::instance->PlayNoteCollectWeapon();
    return true;
}
void LevelRewardUI::OnCollect() {
    if (!isUp())
        return;
    const bool isNew = take();
    Hide();
    if (leadsOn())
        ModelLevel_Interface::getInterface()->ShowPage(mGiftInfo.pageId, isNew, {}, rewards[0].Item_ID);
}
void LevelRewardUI::OnClose() {
    if (isForce)
        return;
    take();
    Hide();
}
// Only a new touch closes the screen: the one that opened it is still there in its last frame.
void LevelRewardUI::inputStep() {
    for (const Touch& touch : Input::current().touches())
        if (!isResult && touch.phase == Touch::Began)
            Hide();
}
void LevelRewardUI::Hide() {
    if (!isUp())
        return;
    anima->timerToEnd = 0;
    anima->reset();
    anima->startOutro();
}
void LevelRewardUI::OnAnimation(NimAnimation&, bool intro, bool finish) {
    if (intro)
        return;
    if (!finish)
        return mNoteUI->Hide(false);
    if (UIManager::instance->GetTopPanel() != &node())
        node().setActive(false);  // It lies below the page to which it has led, and its fading shade would darken that.
    hide();
    std::exchange(callBackFunc, {})();
}

void LevelRewardUI::describe(Description<LevelRewardUI>& d) {
    using UI = LevelRewardUI;
    d.child("body", &UI::anima);
    CHILDREN(d, labTitle);
    d.child("note", &UI::mNoteUI);
    d.child("cells", &UI::tranRwardContainer);
    d.child("single", &UI::rlEffectForRoleAndWeapon);
    CHILDREN(d, roleStand, weaponStand, spAutoIcon, labItem);
    d.child("btnCollect", &UI::uiButton);
    CHILDREN(d, spFinger, btnClose, labGoOn);
    MESSAGES(d, OnCollect);
}
