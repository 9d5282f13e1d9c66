#include "game/core/Payments.h"
#include "engine/base/Settings.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/core/StrayTaps.h"

static constexpr const char* KEY_PAID = "payments_in_money";
bool Payments::accepted() { return Settings::current().text("payments") != "refuse"; }

bool Payments::topUp(int itemId, int count) {
    if (!accepted())
        return false;
    ItemManager::instance->AddItem(itemId, count);
    StrayTaps::ignoreHere();
    return true;
}
bool Payments::payMoney(float yuan) {
    if (yuan <= 0 || !accepted())
        return false;
    PlayerUtils::Save(KEY_PAID, PlayerUtils::GetInt(KEY_PAID) + 1);
    current().yuanPaid += yuan;
    StrayTaps::ignoreHere();
    return true;
}
bool Payments::hasEverPaid() { return PlayerUtils::GetInt(KEY_PAID) > 0; }
