#include "game/events/rules/TreeStage.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"

static std::vector<std::pair<int, int>> pairsOf(std::string_view text) {
    std::vector<std::pair<int, int>> pairs;
    for (const std::string_view entry : Parts(text, ','))
        if (const std::size_t dash = entry.find('-'); dash != entry.npos)
            pairs.emplace_back(intOf(entry.substr(0, dash)), intOf(entry.substr(dash + 1)));
    return pairs;
}

int TreeStage::rollCoins() const { return int(Random::current().range(allCollectedCoinNum.x, allCollectedCoinNum.y)); }

std::vector<ItemStack> TreeStage::items() const {
    std::vector<ItemStack> stacks;
    for (const auto& [itemId, count] : pairsOf(allCollectedRewards))
        if (ItemManager::instance->has(itemId))
            stacks.push_back({itemId, count});
    return stacks;
}

TreeStage::Crit TreeStage::critFor(int roll) const {
    const auto chances = pairsOf(CritProbability), ranges = pairsOf(CritBase);
    if (chances.empty())
        return {};
    std::size_t entry = chances.size() - 1;
    while (entry > 0 && chances[entry].first >= roll)
        --entry;
    return entry < ranges.size() ? Crit{chances[entry].second, ranges[entry].first, ranges[entry].second} : Crit{chances[entry].second};
}

void TreeStage::describe(Description<TreeStage>& d) {
    FIELDS(d, growthValue, allCollectedCoinNum, allCollectedRewards, dropGoldNums, dropVectorFix, CritProbability, CritBase);
}
