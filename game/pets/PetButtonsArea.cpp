#include "game/pets/PetButtonsArea.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Skeleton2D.h"
#include "game/pets/PayButton.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetUpgradeController.h"
#include "game/sdk/TarnellSDK.h"

std::string PetButtonsArea::unlockWord(const char* summonWord) {
    if (!PetManager::mInf->NeedChangeSummonToUnLock())
        return summonWord;
    return TarnellSDK::UseValidateUI() || PetManager::IsQuarleChannel() ? "购买" : "解锁";
}

static bool showPrice(PayButton& button, Row<PayConfigItem> price, const std::string& word) {
    const bool money = price && PayButton::isMoney(*price);
    if (!price)
        button.showWord(word);
    else if (money && TarnellSDK::UseValidateUI())
        button.showWord(textOf("{:g}元{}", price->priceInMoney, word));
    else {
        button.show(*price, word);
        button.showMoneyNote(money ? price->priceInMoney : 0);
    }
    return money;
}

bool PetButtonsArea::RefreshPayInfo(const Pet& pet, PetUpgradeStep step, bool preview) {
    const bool owned = step != PetUpgradeStep::None;
    btnEquipe->node().setActive(owned && !preview);
    rlUpgradePay->node().setActive(owned && !preview);
    rlQuickPay->node().setActive(preview);
    rlCallPay->node().setActive(!owned && !preview);

    const auto price = [&](PetDeal deal) { return PetUpgradeController::priceOf(deal, pet.id()); };
    if (!owned)
        return showPrice(preview ? *rlQuickPay : *rlCallPay, price(PetDeal::Unlock), unlockWord(preview ? "召 唤" : "召唤"));
    if (preview)
        return showPrice(*rlQuickPay, price(PetDeal::QuickUpgrade), "购买\n精灵一键进化");
    const char* const word = step == PetUpgradeStep::END ? "已 满 级" : step == PetUpgradeStep::HAS_EVOLVE_NEXT ? "进 化" : "升 级";
    rlUpgradePay->node().component<Button>()->setPicture(step == PetUpgradeStep::END ? "btn_grey" : "btn_yellow");
    return showPrice(*rlUpgradePay, price(PetDeal::Upgrade), word);
}
void PetButtonsArea::showEquipped(bool equipped) { btnEquipe->setText(equipped ? "取消出战" : "出  战"); }

static void snowOnce(Skeleton2D& snow, bool buttonShown, bool& started) {
    if (!buttonShown || std::exchange(started, true))
        return;
    snow.node().setActive(true);
    snow.reset();
    snow.step();
}
void PetButtonsArea::ShowSnow() {
    snowOnce(*SpineSnowUnlock, rlCallPay->node().active(), bHasShowedSpineSnowUnlock);
    snowOnce(*SpineSnowToEquip, btnEquipe->node().active() && btnEquipe->isEnabled(), bHasShowedSpineSnowToEquip);
    snowOnce(*SpineSnowUpgrade, rlUpgradePay->node().active(), bHasShowedSpineSnowUpgrade);
}
void PetButtonsArea::ClearSnowTag() { bHasShowedSpineSnowUnlock = bHasShowedSpineSnowToEquip = bHasShowedSpineSnowUpgrade = false; }

void PetButtonsArea::describe(Description<PetButtonsArea>& d) {
    CHILDREN(d, btnEquipe, rlUpgradePay, rlQuickPay, rlCallPay, SpineSnowUnlock, SpineSnowToEquip, SpineSnowUpgrade);
}
