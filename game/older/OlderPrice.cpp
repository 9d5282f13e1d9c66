#include "game/older/OlderPrice.h"
#include "game/core/Payments.h"
#include "game/core/Tips.h"
#include "game/facade/UICurrencyType.h"
#include "game/older/Older.h"

bool OlderPrice::pay() const {
    if (currency == Yuan ? Payments::payMoney(float(amount))
                         : Older::ui().CostCurrency(currency == Coins ? UICurrencyType::Coin : UICurrencyType::Diamond, max(amount, 0)))
        return true;
    Tips::show(currency == Yuan ? Payments::REFUSED : currency == Coins ? "金币不足" : "钻石不足！“活动”里的幸运大转盘能抽到");
    return false;
}
const char* OlderPrice::picture() const { return currency == Coins ? "coin" : currency == Diamonds ? "demon" : "yuan"; }
