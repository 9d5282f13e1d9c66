#include "game/pets/rules/PetRewardManager.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "game/core/Counting.h"
#include "game/core/FileUtil.h"
#include "game/core/GameUtil.h"
#include "game/core/NumberList.h"
#include "game/core/Odds.h"
#include "game/core/PlayerUtils.h"
#include "game/pets/rules/OpenEggData.h"
#include <algorithm>

static constexpr const char *EGG_TABLE = "openEggConfig", *PET_PACKS = "petEggRewardPackConfig", *KEY_ROLE_TURN = "c_role_egg_reward_pack_id",
                            *KEY_EVOLVE_TURN = "c_evolve_egg_reward_pack_id";
static constexpr std::size_t EVOLVE_ITEMS = 10;  // what the egg for evolving shows at least

static const std::vector<OpenEggConfig> USUAL_EGGS(1);
static const std::vector<EggRewardPack> NO_PACKS;
using Packs = OpenEggData::Packs;

struct PetRewardManager::Inner final : TableListener {
    Table<OpenEggConfig> eggs{EGG_TABLE, USUAL_EGGS};
    Table<EggRewardPack> petPacks{PET_PACKS, NO_PACKS}, weaponPacks{"weaponEggRewardPackConfig", NO_PACKS},
        rolePacks{"roleEggRewardPackConfig", NO_PACKS}, evolvePacks{"evolveEggRewardPackConfig", NO_PACKS};
    OpenEggData m_OpenEggData;
    bool initialized = false;

    Inner() {
        for (AnyTable* table : std::initializer_list<AnyTable*>{&eggs, &petPacks, &weaponPacks, &rolePacks, &evolvePacks}) {
            table->needsRows = true;
            table->listeners.push_back(this);
        }
    }
    void reloaded(AnyTable& table) override {
        if (&table == &eggs)
            current().InitOpenEggConfig();
        else if (&table == &petPacks)
            current().LoadPetEggRewardResult();
        else if (&table == &weaponPacks)
            current().LoadWeaponEggRewardResult();
        else if (&table == &rolePacks)
            current().LoadRoleEggRewardResult();
        else
            current().LoadEvolveRewardResult();
    }
};

PetRewardManager::PetRewardManager() : inner(new Inner) {}
PetRewardManager::~PetRewardManager() { delete inner; }

// --- The tables ---

void PetRewardManager::Initialize() {
    inner->initialized = true;
    InitOpenEggConfig();
    LoadPetEggRewardResult();
    LoadWeaponEggRewardResult();
    LoadRoleEggRewardResult();
    LoadEvolveRewardResult();
}
void PetRewardManager::CreateDefaultEggRewardPack() {
    const std::vector<EggRewardPack> sample = {{.id = 1, .content = "1_20_1,2_1000_1,1040_1_1,4_1_1,20_1_1,3_1_1,21_1_1,800_1_1,1150_1_1,51_1_1"}};
    FileUtil::writeConfigToFile(PET_PACKS, sample, false);
    FileUtil::writeConfigToFile(EGG_TABLE, USUAL_EGGS.front(), false);
}
OpenEggData& PetRewardManager::GetOpenEggData() {
    if (!inner->initialized)
        Initialize();
    return inner->m_OpenEggData;
}

void PetRewardManager::ParseOpenEggInfo(std::string_view priceStr, std::string_view items, OpenEggInfo& info) {
    if (const std::vector<int> prices = numbersOf(priceStr, ',', 1, EGG_TABLE, 0, "a price"); prices.size() >= 2) {
        info.configNormalId = prices[0];
        info.configSuperId = prices[1];
    }
    std::vector<ItemStack> entries = itemStacksOf(items, EGG_TABLE, ItemStack::Ids::OrFragment);  // the third number of each is its weight
    std::erase_if(entries, [](const ItemStack& entry) { return entry.level < 0; });
    if (entries.empty())
        return;
    info.EggItems.clear();
    info.EggRate.clear();
    for (const ItemStack& entry : entries) {
        info.EggItems.push_back({entry.itemId, entry.count});
        info.EggRate.push_back(entry.level);
    }
}
// The built-in record is parsed first, so that it stands in for whatever is damaged in the table's.
void PetRewardManager::InitOpenEggConfig() {
    OpenEggData& data = inner->m_OpenEggData;
    for (const OpenEggConfig* config : {&USUAL_EGGS.front(), &*inner->eggs.record()}) {
        ParseOpenEggInfo(config->roleEggPrice, config->roleEggItems, data.mRole);
        ParseOpenEggInfo(config->petEggPrice, config->petEggItems, data.mPet);
        ParseOpenEggInfo(config->weaponEggPrice, config->weaponEggItems, data.mWeapon);
        ParseOpenEggInfo(config->evolveEggPrice, config->evolveEggItems, data.mEvolveInfo);
    }
}

static Packs parsed(const Table<EggRewardPack>& table) {
    Packs packs = table.rows();
    for (EggRewardPack& pack : packs)
        pack.Parse();
    return packs;
}
static std::map<int, Packs> byItem(const Table<EggRewardPack>& table) {
    std::map<int, Packs> groups;
    for (EggRewardPack& pack : parsed(table))
        groups[pack.itemId].push_back(std::move(pack));
    return groups;
}
void PetRewardManager::LoadPetEggRewardResult() { inner->m_OpenEggData.m_PetRewardPacks = byItem(inner->petPacks); }
void PetRewardManager::LoadWeaponEggRewardResult() { inner->m_OpenEggData.m_WeaponRewardPacks = byItem(inner->weaponPacks); }
void PetRewardManager::LoadRoleEggRewardResult() { inner->m_OpenEggData.m_roleEggRewardPacks = parsed(inner->rolePacks); }
void PetRewardManager::LoadEvolveRewardResult() { inner->m_OpenEggData.m_evolveEggRewardPacks = parsed(inner->evolvePacks); }

// --- The normal egg ---

const OpenEggInfo& PetRewardManager::getOpenEggInfo(OpenEggFrom from) {
    const OpenEggData& data = GetOpenEggData();
    switch (kindOf(from)) {
    case EggKind::Role: return data.mRole;
    case EggKind::Pet: return data.mPet;
    case EggKind::Weapon: return data.mWeapon;
    default: return data.mEvolveInfo;
    }
}
static const ItemStack& contentOf(const OpenEggInfo& egg, int roll) {
    return egg.EggItems.at(std::size_t(GameUtil::GetIDByRateArray(egg.EggRate, roll)));
}
ItemStack PetRewardManager::GetEggReward(OpenEggFrom from) {
    return m_MostRecentRewardItem = contentOf(getOpenEggInfo(from), Random::current().range(0, Odds::ROLLS));
}
std::string PetRewardManager::oddsText(OpenEggFrom from) {
    Odds odds;
    for (int roll = 0; roll < Odds::ROLLS; ++roll)
        odds.count(contentOf(getOpenEggInfo(from), roll).itemId);
    return odds.text();
}
ItemStack PetRewardManager::withFragment(ItemStack item, const OpenEggParam& request) {
    if (item.itemId < 0)
        item.itemId = request.fragmentId;
    return item;
}

// --- The advanced egg ---

static int nextTurn(const std::string& key) {
    const int turn = std::max(PlayerUtils::GetInt(key), 0);
    PlayerUtils::Save(key, sumWithin(turn, 1));
    return turn;
}
int PetRewardManager::GetNextEggRewardPackIndex(int petId) { return nextTurn(textOf("c_egg_reward_pack_id_{}", petId)); }
int PetRewardManager::CurrentRoleEggRewardPackIndex() { return nextTurn(KEY_ROLE_TURN); }
int PetRewardManager::CurrentEvolveEggRewardPackIndex() { return nextTurn(KEY_EVOLVE_TURN); }
void PetRewardManager::setCurrentRoleEggRewardPackIndex(int position) { PlayerUtils::Save(KEY_ROLE_TURN, position); }
void PetRewardManager::setCurrentEvolveEggRewardPackIndex(int position) { PlayerUtils::Save(KEY_EVOLVE_TURN, position); }

// The packs that a request may bring. For a weapon that is one, chosen by the weapons that the hero has.
static std::vector<EggRewardPack*> packsFor(OpenEggData& data, const OpenEggParam& request, bool ticket) {
    const EggKind kind = kindOf(request.from);
    Packs& packs = kind == EggKind::Role     ? data.m_roleEggRewardPacks
                   : kind == EggKind::Evolve ? data.m_evolveEggRewardPacks
                                             : (kind == EggKind::Pet ? data.m_PetRewardPacks : data.m_WeaponRewardPacks)[request.requireItemId];
    std::vector<EggRewardPack*> found;
    for (int place = 0; EggRewardPack & pack : packs) {
        const bool fits = kind != EggKind::Weapon || place++ == (ticket ? 0 : request.fragmentId + 1);
        if (fits && (kind == EggKind::Evolve || !pack.items.empty()))
            found.push_back(&pack);
    }
    return found;
}
static int takeTurn(const OpenEggParam& request) {
    switch (kindOf(request.from)) {
    case EggKind::Role: return PetRewardManager::CurrentRoleEggRewardPackIndex();
    case EggKind::Pet: return PetRewardManager::GetNextEggRewardPackIndex(request.requireItemId);
    case EggKind::Evolve: return PetRewardManager::CurrentEvolveEggRewardPackIndex();
    default: return 0;
    }
}

bool PetRewardManager::hasPack(const OpenEggParam& request, bool ticket) { return !packsFor(GetOpenEggData(), request, ticket).empty(); }
std::vector<ItemStack> PetRewardManager::openPack(const OpenEggParam& request, bool ticket) {
    const std::vector<EggRewardPack*> packs = packsFor(GetOpenEggData(), request, ticket);
    if (packs.empty())
        return {};
    std::vector<ItemStack> items = packs[std::size_t(takeTurn(request)) % packs.size()]->getItems();
    for (ItemStack& item : items)
        item = withFragment(item, request);
    while (kindOf(request.from) == EggKind::Evolve && items.size() < EVOLVE_ITEMS)
        items.insert(items.begin() + Random::current().range(0, int(items.size())), {request.fragmentId, 1});
    return items;
}
