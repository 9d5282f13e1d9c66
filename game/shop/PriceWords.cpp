/*
 * Puts prices into words for buttons and notes. A row may hold several prices, and coins are taken
 * before diamonds, diamonds before money.
 */
#include "game/shop/PriceWords.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/widgets/Label.h"
#include "game/facade/DataController.h"
#include "game/sdk/TarnellSDK.h"

std::string currencyWords(Row<PayConfigItem> price) {
    if (price && price->priceInCoin > 0)
        return textOf("{}金币", price->priceInCoin);
    return price && price->priceInDiamond > 0 ? textOf("{}钻石", price->priceInDiamond) : "";
}

std::string priceWords(Row<PayConfigItem> price) {
    if (std::string words = currencyWords(price); !words.empty())
        return words;
    // The format drops needless zeros: 6.0 gives "6元" and 4.5 gives "4.5元".
    if (price && price->priceInMoney > 0)
        return textOf("{:g}元", price->priceInMoney);
    // A null row ends here too, and the caller gets an empty text.
    logWarning("there is wrong !");
    return "";
}

void showMoneyNote(Label& note, float yuan) {
    constexpr int MONEY = 1;
    note.setText(textOf("{:g}元购买", yuan));
    DataController::instance->TryShowPaymentNote(&note, yuan, MONEY);
}

void showCurrencyNote(Label& note, Row<PayConfigItem> price) {
    constexpr int DIAMONDS = 2, COINS = 3;
    const bool coins = price && price->priceInCoin > 0;
    // A null row is passed on as 0 with the kind for diamonds, so the row is not read without a
    // check.
    DataController::instance->TryShowPaymentNote(&note, !price ? 0 : float(coins ? price->priceInCoin : price->priceInDiamond),
                                                 coins ? COINS : DIAMONDS);
}
bool saysBuy() { return TarnellSDK::UseValidateUI() || TarnellSDK::IsQuarleChannel(); }
