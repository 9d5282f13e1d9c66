#include "game/shop/gifts/UIBigGiftCome.h"
#include "engine/scene/Description.h"
#include "game/core/PlayerUtils.h"
#include "game/facade/GameUIManager.h"
#include "game/shop/gifts/UIBigGifts.h"
#include "game/shop/gifts/UIBigGifts_FreshMan.h"
#include "game/ui/UIManager.h"

bool UIBigGiftCome::welcome() {
    if (PlayerUtils::GetInt(UIBigGiftsManager::FRESH_MAN_KEY) != 0)
        return false;
    Show(BigGiftComeFrom::FirstGuide);
    return true;
}
void UIBigGiftCome::RefreshPage(BigGiftComeFrom From) {
    comeFrom = From;
    btnBottomToCenter->setActive(From == BigGiftComeFrom::FirstGuide);
    btnLeftToCenter->setActive(From == BigGiftComeFrom::AfterLevel);
}
void UIBigGiftCome::OnTweenFinished() {
    spFingerBTC->setActive(true);
    spFingerLTC->setActive(true);
    if (comeFrom == BigGiftComeFrom::FirstGuide)
        UIManager::instance->Prepare(UIBigGifts_FreshMan::Name);
}

void UIBigGiftCome::OnGiftBoxClick() {
    close();
    if (comeFrom == BigGiftComeFrom::FirstGuide)
        UIBigGifts_FreshMan::Show();
    else if (!UIBigGifts::push(BigGiftsShowPostion::AfterLevel))
        GameUIManager::TryShowResult();
}
void UIBigGiftCome::OnClose() {
    if (comeFrom == BigGiftComeFrom::FirstGuide)
        return OnGiftBoxClick();
    close();
    GameUIManager::TryShowResult();
}

void UIBigGiftCome::describe(Description<UIBigGiftCome>& d) {
    CHILDREN(d, spFingerBTC, spFingerLTC, btnBottomToCenter, btnLeftToCenter);
    MESSAGES(d, OnGiftBoxClick, OnTweenFinished);
}
