#include "game/core/Odds.h"
#include "engine/base/Text.h"
#include "game/core/ItemManager.h"
#include <algorithm>

static constexpr int RUNES = 5;  // kinds, from FragmentStart on

// Props and runes are counted together: a list of all their names would be too long to be read.
static std::string kindOf(int itemId) {
    if (itemId < 0)
        return "精灵碎片";
    if (ItemManager::instance->isA(itemId, "prop"))
        return "道具";
    if (itemId >= ItemID::FragmentStart && itemId < ItemID::FragmentStart + RUNES)
        return "符石";
    return ItemManager::instance->GetItem(itemId).name;
}

void Odds::count(int itemId) { count(kindOf(itemId)); }
void Odds::count(const std::string& prize) {
    const auto known = std::ranges::find(shares, prize, &Share::prize);
    ++(known == shares.end() ? shares.emplace_back(prize) : *known).rolls;
}

std::string Odds::text() const {
    std::vector<Share> sorted = shares;
    std::ranges::stable_sort(sorted, std::ranges::greater{}, &Share::rolls);
    std::string text;
    for (const auto& [prize, rolls] : sorted)
        text += textOf("{}{}{}%", text.empty() ? "" : "，", prize, rolls);
    return text;
}
