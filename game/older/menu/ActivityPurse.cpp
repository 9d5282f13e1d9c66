#include "game/older/menu/ActivityPurse.h"
#include "engine/base/Text.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/facade/UICurrencyType.h"
#include "game/older/Older.h"

// While a loan is out: what the present menus own of each item, in the order below.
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
static void setOwned(int item, int count) { ItemManager::instance->DealAddItem(item, count - owned(item), false); }

void ActivityPurse::lend() {
    takeBack();
    std::string kept;
    for (const auto& [currency, item] : SHARED)
        kept += textOf("{},", owned(item));
    PlayerUtils::Save(KEPT, kept);
    for (const auto& [currency, item] : SHARED)
        if (const int lent = Older::ui().GetPlayerCurrency(currency); ItemManager::instance->has(item)) {
            setOwned(item, lent);
            Older::ui().AddPlayerCurrency(currency, -lent);
        }
}
void ActivityPurse::takeBack() {
    const std::string note = PlayerUtils::GetString(KEPT);
    const std::vector<int> kept = Parts(note, ',').ints();
    if (kept.size() < std::size(SHARED))
        return;
    PlayerUtils::Save(KEPT, "");
    for (std::size_t i = 0; i < std::size(SHARED); ++i)
        if (const auto& [currency, item] = SHARED[i]; ItemManager::instance->has(item)) {
            Older::ui().AddPlayerCurrency(currency, owned(item));
            setOwned(item, kept[i]);
        }
}
