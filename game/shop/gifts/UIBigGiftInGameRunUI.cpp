#include "game/shop/gifts/UIBigGiftInGameRunUI.h"
#include "engine/scene/Description.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/Tips.h"
#include "game/shop/rules/UIBigGiftsManager.h"

static constexpr int WON = 1;  // in the cell Game_Result

void UIBigGiftInGameRunUI::frameStep(float) {
    if (!UIBigGiftsManager::present() || !UIBigGiftsManager::current().NeedShowBigGifts)
        return;
    if (GameDataManager::getVali(G_DataType::Game_Result) == WON || !UIBigGiftsManager::foundBalloon())
        WarriorGiftBtn->setActive(false);
    else if (!WarriorGiftBtn->active())
        WarriorGiftBtn->setActive(UIBigGiftsManager::current().CanShowWarriorGift(BigGiftsShowPostion::AfterLevel));
}
void UIBigGiftInGameRunUI::OnBigGiftBtnClick() { Tips::show("通过关卡即可领取！"); }

void UIBigGiftInGameRunUI::describe(Description<UIBigGiftInGameRunUI>& d) {
    CHILDREN(d, WarriorGiftBtn);
    MESSAGES(d, OnBigGiftBtnClick);
}
