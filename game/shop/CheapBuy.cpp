#include "game/shop/CheapBuy.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Shake.h"
#include "game/core/StrayTaps.h"
#include "game/sdk/ServerData.h"
#include "game/shop/gifts/LuckyComeAni.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/shop/rules/SessionDiscount.h"
#include "game/shop/rules/UIBigGiftsManager.h"
#include "game/sounds/UIMusicManager2.h"
#include <utility>

static constexpr Vec3 SHAKE{0.02f, 0.01f, 0};
static constexpr float SHAKE_TIME = 0.5f;

// It stands in the place of the usual key, so where it can't be bought, nothing could be bought for two minutes.
bool CheapBuy::isDue(int position) {
    return MoneyOffer::isForSale(MoneyOffer::WarriorGift) && ServerData::GetIntParam("ShowCheapPos", 0) == position && !SessionDiscount::hasRunOut();
}

void CheapBuy::offer() {
    if (SessionDiscount::isAnnounced())
        SessionDiscount::putInForce();
    else if (!offered) {
        LuckyComeAni::Show();
        isNews = true;
    }
    offered = true;
}

void CheapBuy::withdraw() {
    offered = isNews = false;
    showButton(false);
}

void CheapBuy::offerAt(int position, bool pageFits) {
    if (pageFits && isDue(position) && UIBigGiftsManager::CanBuyWarriorGift())
        offer();
    else
        withdraw();
}

bool CheapBuy::inForce() const { return offered && SessionDiscount::isInForce(); }

void CheapBuy::take() { UIBigGiftsManager::MarkBuyWarriorGift(); }

void CheapBuy::showButton(bool shown) {
    if (cheapBuyObj->active() == shown)
        return;
    cheapBuyObj->setActive(shown);
    if (OldBtnObj)
        OldBtnObj->setActive(!shown);
    if (shown) {
        if (std::exchange(isNews, false))
            StrayTaps::ignoreOn(*cheapBuyObj);  // he may have tapped on the usual price all through the animation
        cheapBuyObj->component<ScaleTween>()->restart();
        RefreshRemainTime();
    }
}

void CheapBuy::interfaceStep(float dt) {
    showButton(inForce());
    if (!cheapBuyObj->active())
        return;
    const int before = int(remainTime);
    remainTime -= dt;
    if (int(remainTime) != before)
        RefreshRemainTime();
    if (remainTime >= 1)
        return;
    SessionDiscount::runOut();
    if (OldBtnObj)
        StrayTaps::ignoreOn(*OldBtnObj);  // the full price takes the place of this one
}

void CheapBuy::RefreshRemainTime() {
    timeLeftLabel->setText(minutesText(int(remainTime)));
    cheapBuyObj->componentBelow<Button>()->setText(textOf("仅需{:g}元", MoneyOffer::yuan(MoneyOffer::WarriorGift)));
}

void CheapBuy::CheapBuyAniEnd() {
    Shake::position(*cheapBuyObj, SHAKE, SHAKE_TIME);
    if (UIMusicManager2::instance)
        UIMusicManager2::instance->PlayEffect(UIMusicManager2::instance->cheapBuyBtnAudio);
}

void CheapBuy::describe(Description<CheapBuy>& d) {
    FIELDS(d, OldBtnObj);
    CHILDREN(d, cheapBuyObj, timeLeftLabel);
    MESSAGES(d, CheapBuyAniEnd);
}
