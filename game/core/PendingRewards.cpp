#include "game/core/PendingRewards.h"
#include "engine/base/Fault.h"
#include "engine/base/Logging.h"
#include "engine/base/Vec.h"
#include "game/core/PlayerUtils.h"

// One line a reward: its number, where it comes from, what it is: "7 wheel 2_500,1040_3".
static constexpr const char* KEY = "pending_rewards";

PendingRewards::PendingRewards() {
    const std::string saved = PlayerUtils::GetString(KEY);
    for (const std::string_view line : Parts(saved, '\n')) {
        const std::size_t first = line.find(' '), second = line.find(' ', first + 1);
        if (second == line.npos)
            continue;
        const int number = intOf(line.substr(0, first));
        rewards.push_back({number, std::string(line.substr(first + 1, second - first - 1)), itemStacksOf(line.substr(second + 1), KEY)});
        lastNumber = max(lastNumber, number);
    }
}
void PendingRewards::save() const {
    std::string text;
    for (const Reward& reward : rewards) {
        text += textOf("{} {} ", reward.number, reward.source);
        for (const ItemStack& stack : reward.items)
            text += textOf("{}_{},", stack.itemId, stack.count);
        text += '\n';
    }
    PlayerUtils::Save(KEY, text);
}

int PendingRewards::add(std::string_view source, const std::vector<ItemStack>& items) {
    require(source.find_first_of(" \n") == source.npos, "the source of a reward is one word, not \"%s\"", std::string(source).c_str());
    PendingRewards& all = current();
    all.rewards.push_back({++all.lastNumber, std::string(source), items});
    all.save();
    return all.lastNumber;
}
bool PendingRewards::collect(int number) {
    PendingRewards& all = current();
    for (std::size_t i = 0; i < all.rewards.size(); ++i) {
        if (all.rewards[i].number != number)
            continue;
        const Reward reward = std::move(all.rewards[i]);  // removed first, because an item event may collect other rewards
        all.rewards.erase(all.rewards.begin() + long(i));
        all.save();
        for (const ItemStack& stack : reward.items)
            ItemManager::instance->AddItem(stack.itemId, stack.count);
        return true;
    }
    return false;
}
void PendingRewards::collectAll() {
    while (!current().rewards.empty()) {
        const Reward& first = current().rewards.front();
        logInfo("handed out at the start: what {} had left", first.source);
        collect(first.number);
    }
}
