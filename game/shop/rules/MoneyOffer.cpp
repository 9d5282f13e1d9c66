#include "game/shop/rules/MoneyOffer.h"
#include "game/core/PayManager.h"
#include "game/core/Payments.h"
#include "game/core/Purchase.h"

float MoneyOffer::yuan(int priceId) {
    const Row<PayConfigItem> price = PayManager::getConfig(priceId);
    return price ? price->priceInMoney : 0;
}

bool MoneyOffer::isForSale(int priceId) { return Payments::accepted() && yuan(priceId) > 0; }

bool MoneyOffer::sell(int priceId, PayPos pos, const CallBack_Void& grant) {
    return yuan(priceId) > 0 && sellAt(yuan(priceId), {PayReason::Buy, priceId, 1, -1, pos}, grant);
}

bool MoneyOffer::sellAt(float yuan, const PayLogInfo& intent, const CallBack_Void& grant) {
    const PayConfigItem price{.priceInMoney = yuan};
    return sold(buy(&price, {}, intent, [&](Sale) { grant(); }));
}
