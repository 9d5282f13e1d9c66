#include "game/shop/gifts/UIBigGifts.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "game/core/PlayerUtils.h"
#include "game/core/RunChoice.h"
#include "game/facade/GameUIManager.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/prompts/NoteUpgradeUI.h"
#include "game/run_screens/Revival.h"
#include "game/shop/gifts/GiftRow.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/ui/kit/RowList.h"

using enum BigGiftsShowPostion;
static constexpr const char* KEY_BOUGHT_HERE = "UIBigGift_isgetPackage";
static constexpr int DEPTH = 3000;

bool UIBigGifts::s_isGetPackage() { return PlayerUtils::GetInt(KEY_BOUGHT_HERE) == 1; }
void UIBigGifts::setGetPackage(bool bought) { PlayerUtils::Save(KEY_BOUGHT_HERE, int(bought)); }

void UIBigGifts::Show(BigGiftsType type, BigGiftsShowPostion pos) {
    UIBigGifts& screen = *open(max(DEPTH, Depth::onTop()));
    screen.init(Name, false, MoneyOffer::WarriorGift, "warrior", {&screen, &UIBigGifts::onAnswer});
    screen.RefreshPage(type, pos);
}
bool UIBigGifts::push(BigGiftsShowPostion pos) {
    UIBigGiftsManager& gifts = UIBigGiftsManager::current();
    if (!gifts.CanShowWarriorGift(pos))
        return false;
    gifts.SaveGiftAlreadyOpenTime(pos);
    gifts.GameOverShowGiftsTime += pos == GameOver;
    Show(BigGiftsType::Warrior, pos);
    return true;
}

void UIBigGifts::RefreshPage(BigGiftsType, BigGiftsShowPostion pos) {
    curPostion = pos;
    BigGiftsItemList = GetGiftsItemList();
    showGiftRow(*contents, BigGiftsItemList);
    restartLabel->setActive(pos == GameOver);
}
std::vector<BigGiftsItem> UIBigGifts::GetGiftsItemList() const {
    if (curPostion == None || curPostion > RoleChooseUI)
        return {};
    if (curPostion != AfterLevel)
        return UIBigGiftsManager::current().otherItems(int(curPostion));
    const LevelId level = RunChoice::current().level;
    logDetail("levelId:{}", level.value);
    return UIBigGiftsManager::current().itemsAfter(level);
}
void UIBigGifts::SaveResurrectParams(NoteUIType type, int itemId, bool canBack, const CallBack_Void& callback, ShowReason reason) {
    resurrectParams = {type, itemId, canBack, callback, reason};
}

void UIBigGifts::onAnswer(bool sold) {
    if (!sold)
        return;
    setGetPackage(true);
    Goods::giveWarriorGift(BigGiftsItemList);
    UIBigGiftsManager::current().NeedShowBigGifts = false;
    if ((revived = curPostion == GameOver))
        Revival::grant();
    OnClose();
}
void UIBigGifts::OnClose() {
    close();
    const ResurrectParams& prompt = resurrectParams;
    if (curPostion == GameOver && !revived)
        NoteUpgradeUI::Show(prompt.type, prompt.itemId, prompt.canBack, prompt.callback, prompt.reason, Name);
    else if (curPostion == AfterLevel)
        GameUIManager::TryShowResult();
    else if (curPostion == AfterFreshMan && ModelLevel_Gamelevel::self)
        ModelLevel_Gamelevel::self->openGuidedLevel();
}

void UIBigGifts::describe(Description<UIBigGifts>& d) { CHILDREN(d, contents, restartLabel); }
