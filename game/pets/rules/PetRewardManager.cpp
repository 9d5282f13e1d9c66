#include "game/pets/rules/PetRewardManager.h"
#include "engine/base/Random.h"
#include "game/core/Counting.h"
#include "game/core/GameUtil.h"
#include "game/core/PlayerUtils.h"
#include <algorithm>

static constexpr int FRAGMENT = -1, COINS_FOR_FRAGMENT = 100;
static constexpr std::size_t EVOLVE_ITEMS = 10;  // what the egg for evolving shows at least

static const std::vector<OpenEggConfig> NO_EGGS;
static const std::vector<EggRewardPack> NO_PACKS;

struct PetRewardManager::Inner {
    using Packs = Table<EggRewardPack>;
    Table<OpenEggConfig> eggs{"openEggConfig", NO_EGGS, nullptr, &OpenEggConfig::mend};
    Packs packs[4] = {packsOf("roleEggRewardPackConfig"), packsOf("petEggRewardPackConfig"),  // by EggKind
                      packsOf("evolveEggRewardPackConfig"), packsOf("weaponEggRewardPackConfig")};
    OpenEggConfig usual;  // without a table
    ItemStack last;

    Inner() {
        eggs.needsRows = true;
        for (Packs& table : packs)
            table.needsRows = true;
        OpenEggConfig::mend(usual);
    }
    static Packs packsOf(const char* table) { return Packs(table, NO_PACKS, nullptr, &EggRewardPack::mend); }

    // Those that a request can bring, in their order.
    std::vector<const EggRewardPack*> packsFor(const OpenEggParam& request) const {
        const EggKind kind = kindOf(request.from);
        const bool ofOne = kind == EggKind::Pet || kind == EggKind::Weapon;
        std::vector<const EggRewardPack*> found;
        for (const EggRewardPack& pack : packs[int(kind)].rows())
            if (!ofOne || pack.itemId == request.requireItemId)
                found.push_back(&pack);
        return found;
    }
};

PetRewardManager::PetRewardManager() : inner(new Inner) {}
PetRewardManager::~PetRewardManager() { delete inner; }

const OpenEggInfo& PetRewardManager::getOpenEggInfo(OpenEggFrom from) const {
    const Row<OpenEggConfig> row = inner->eggs.record();
    return (row ? *row : inner->usual).infos[int(kindOf(from))];
}

// The fragment that is asked for; who collects none gets coins instead.
static ItemStack withFragment(const ItemStack& item, const OpenEggParam& request) {
    if (item.itemId >= 0)
        return item;
    const bool collects = kindOf(request.from) != EggKind::Weapon && request.fragmentId > 0 && ItemManager::instance->has(request.fragmentId);
    return collects ? ItemStack{request.fragmentId, item.count, item.level}
                    : ItemStack{ItemID::Coin, withinInt((long long)item.count * COINS_FOR_FRAGMENT), item.level};
}
ItemStack PetRewardManager::GetEggReward(const OpenEggParam& request) {
    const OpenEggInfo& egg = getOpenEggInfo(request.from);
    const int drawn = GameUtil::GetIDByRateArray(egg.EggRate, Random::current().range(0, 100));
    return inner->last = withFragment(egg.EggItems.at(std::size_t(drawn)), request);
}
const ItemStack& PetRewardManager::GetMostRecentRewardItem() const { return inner->last; }

// Packs

static int nextTurn(const std::string& key) {
    const int turn = std::max(PlayerUtils::GetInt(key), 0);
    PlayerUtils::Save(key, sumWithin(turn, 1));
    return turn;
}
// For weapons the hero's weapon decides; all others take turns.
static std::size_t placeOf(const OpenEggParam& request, std::size_t packs, bool ticket) {
    switch (kindOf(request.from)) {
    case EggKind::Weapon: return ticket ? 0 : std::size_t(std::clamp(request.fragmentId, -1, int(packs) - 2) + 1);
    case EggKind::Pet: return std::size_t(nextTurn("c_egg_reward_pack_id_" + std::to_string(request.requireItemId))) % packs;
    case EggKind::Role: return std::size_t(nextTurn("c_role_egg_reward_pack_id")) % packs;
    default: return std::size_t(nextTurn("c_evolve_egg_reward_pack_id")) % packs;
    }
}

bool PetRewardManager::hasPack(const OpenEggParam& request) const { return !inner->packsFor(request).empty(); }
std::vector<ItemStack> PetRewardManager::openPack(const OpenEggParam& request, bool ticket) {
    const std::vector<const EggRewardPack*> packs = inner->packsFor(request);
    if (packs.empty())
        return {};
    std::vector<ItemStack> items = packs[placeOf(request, packs.size(), ticket)]->items;
    Random::current().shuffle(items);
    for (ItemStack& item : items)
        item = withFragment(item, request);
    while (kindOf(request.from) == EggKind::Evolve && items.size() < EVOLVE_ITEMS)
        items.insert(items.begin() + Random::current().range(0, int(items.size())), withFragment({FRAGMENT, 1}, request));
    return items;
}
