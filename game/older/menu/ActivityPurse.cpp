#include "game/older/menu/ActivityPurse.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/facade/UICurrencyType.h"
#include "game/older/Older.h"

static constexpr const char* LENT = "older_wallet_lent";
static constexpr struct {
    UICurrencyType currency;
    int item;
} SHARED[] = {
    {UICurrencyType::Coin, ItemID::Coin},
    {UICurrencyType::Diamond, ItemID::Diamond},
    {UICurrencyType::Tools1_Protect, ItemID::Shield},
    {UICurrencyType::Tools3_DoubleAttack, ItemID::DoubleAttack},
    {UICurrencyType::Tools4_HpRecovery, ItemID::HpRecover},
    {UICurrencyType::Tools5_YijiBisha, ItemID::YiJiBiSha},
    {UICurrencyType::Cyan_Blue_Rune, ItemID::FragmentStart},
    {UICurrencyType::Green_Rune, ItemID::FragmentStart + 1},
    {UICurrencyType::Blue_Rune, ItemID::FragmentStart + 2},
    {UICurrencyType::Red_Rune, ItemID::FragmentStart + 3},
    {UICurrencyType::Yellow_Rune, ItemID::FragmentStart + 4},
};

void ActivityPurse::lend() {
    PlayerUtils::Save(LENT, 1);
    for (const auto& [currency, item] : SHARED)
        if (const int amount = Older::ui().GetPlayerCurrency(currency); ItemManager::instance->has(item)) {
            ItemManager::instance->DealAddItem(item, amount, false);
            Older::ui().AddPlayerCurrency(currency, -amount);
        }
}
void ActivityPurse::takeBack() {
    if (PlayerUtils::GetInt(LENT) == 0)
        return;
    PlayerUtils::Save(LENT, 0);
    for (const auto& [currency, item] : SHARED) {
        const int amount = ItemManager::instance->count(item);
        if (ItemManager::instance->UseItemWithoutLog(item, amount))
            Older::ui().AddPlayerCurrency(currency, amount);
    }
}
