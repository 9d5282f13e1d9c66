#include "game/older/menu/ActivityPurse.h"
#include "engine/base/Text.h"
#include "engine/base/Vec.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/facade/UICurrencyType.h"
#include "game/older/Older.h"

// While a loan is out: what the present menus owned of each item before it, in the order below.
static constexpr const char* KEPT = "older_wallet_kept";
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

static int owned(int item) { return ItemManager::instance->count(item); }

void ActivityPurse::lend() {
    takeBack();
    std::string kept;
    for (const auto& [currency, item] : SHARED)
        kept += textOf("{},", owned(item));
    PlayerUtils::Save(KEPT, kept);
    for (const auto& [currency, item] : SHARED)
        if (const int amount = Older::ui().GetPlayerCurrency(currency); ItemManager::instance->has(item)) {
            ItemManager::instance->DealAddItem(item, amount, false);
            Older::ui().AddPlayerCurrency(currency, -amount);
        }
}
void ActivityPurse::takeBack() {
    const std::string note = PlayerUtils::GetString(KEPT);
    const std::vector<int> kept = Parts(note, ',').ints();
    if (kept.size() < std::size(SHARED))
        return;
    PlayerUtils::Save(KEPT, "");
    for (std::size_t i = 0; i < std::size(SHARED); ++i) {
        const auto& [currency, item] = SHARED[i];
        const int amount = max(owned(item) - kept[i], 0);
        if (ItemManager::instance->UseItemWithoutLog(item, amount))
            Older::ui().AddPlayerCurrency(currency, amount);
    }
}
