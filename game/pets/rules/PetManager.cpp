/*
 * Looks up pets, their levels and skills in four tables, saves which pet is taken along, and moves
 * pets through steps, levels and stages. The static methods reach the tables through current(), so
 * a PetManager has to exist before they are called. Progress is saved through the pet's row and
 * ItemManager. The upgrade methods raise their event after saving, so that listeners read the new
 * state.
 */
#include "game/pets/rules/PetManager.h"
#include "engine/base/Logging.h"
#include "game/core/Counting.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/pets/rules/PetModelManager.h"
#include "game/pets/rules/PetRewardManager.h"
#include "game/pets/rules/UIPetInterface.h"
#include "game/sdk/TarnellSDK.h"
#include <algorithm>

static constexpr const char *KEY_ACTIVE = "PetManager.m_ActivePetId", *KEY_EQUIPPED = "equipt_pet", *KEY_GIFT = "hasBoughtPetGift";
static constexpr int GIFT_PETS = 5;  // the pack held the first five, whoever joined later

template <class T> static const std::vector<T> NONE;

struct PetManager::Inner {
    Table<PetSkill> skills{"petSkillList", NONE<PetSkill>, &PetSkill::m_Id, &PetSkill::mend};
    Table<PetLevelConfig> levels{"petLevelConfig", NONE<PetLevelConfig>, &PetLevelConfig::id, &PetLevelConfig::mend};
    Table<Pet> pets{"petList", NONE<Pet>, &Pet::m_PetId, &Pet::mend};
    Table<PetSkillLevelConfig> skillLevels{"petSkillLevelList", NONE<PetSkillLevelConfig>, &PetSkillLevelConfig::id, &PetSkillLevelConfig::mend};
    PetInf nobody;
    PetInf* registered = nullptr;

    Inner() {
        for (AnyTable* table : std::initializer_list<AnyTable*>{&skills, &levels, &pets, &skillLevels})
            table->needsRows = true;
    }
};

PetManager::PetManager() : inner(new Inner) {}
PetManager::~PetManager() { delete inner; }

// Chosen anew at each use, so screens that register or leave take effect at the next call. A
// pointer from here mustn't be kept.
PetInf* PetManager::Screens::operator->() const { return current().inner->registered ? current().inner->registered : &current().inner->nobody; }
void PetManager::RegisterInf(PetInf* inf) { current().inner->registered = inf; }
bool PetManager::IsQuarleChannel() { return TarnellSDK::IsQuarleChannel(); }

// Ids begin at 31, so a smaller one that is set is taken for an index: 2 becomes 33, the third
// pet. Real ids pass unchanged.
PetId PetManager::idOfAny(PetId pet) { return pet && pet.value < ItemID::Pet1 ? idOf(PetIndex(pet.value)) : pet; }

// --- Look-ups ---

Row<Pet> PetManager::getPet(PetId pet) {
    const Row<Pet> row = current().inner->pets.row(pet.value);
    if (!row)
        logDetail("没有找到ID为 ： {} 的宠物信息", pet.value);
    return row;
}
Row<PetSkill> PetManager::getPetSkill(PetId pet) {
    const Row<Pet> row = getPet(pet);
    return row ? current().inner->skills.row(row->m_SkillId) : nullptr;
}
Row<PetLevelConfig> PetManager::getLevelConfig(PetId pet, int level) {
    const Row<Pet> row = getPet(pet);
    // Level n is entry n - 1 of levelIds. Level 0 and the level after the last have no row, which
    // is how UpgradePet() notices that no step can be taken.
    if (row && level >= 1 && level <= row->MaxLevel())
        return current().inner->levels.row(row->levelIds[std::size_t(level - 1)]);
    logDetail("加载宠物等级数据异常...");
    return {};
}
Row<PetSkillLevelConfig> PetManager::getSkillLevelConfig(PetId pet, int level, bool max) {
    const Row<PetSkill> skill = getPetSkill(idOfAny(pet));
    if (!skill || level < 1)
        return {};
    const int last = int(skill->levelIds.size());
    // With 5 skill levels, level 7 gives the fifth row if max is set and null if not.
    return level <= last || max ? current().inner->skillLevels.row(skill->levelIds[std::size_t(std::min(level, last) - 1)]) : nullptr;
}
int PetManager::GetPetTotalCount() { return rowsFrom(current().inner->pets, ItemID::Pet1); }

Row<EvolveInfo> PetManager::getEvolutionData(PetId pet, int level) {
    const Row<Pet> row = getPet(pet);
    return row ? row->stageAhead(level) : nullptr;
}
Row<EvolveInfo> PetManager::getPreEvolutionData(PetId pet, int level) {
    const Row<Pet> row = getPet(pet);
    return row ? row->stageAt(level) : nullptr;
}
bool PetManager::IsEvolveLevel(PetId pet, int level) {
    const Row<Pet> row = getPet(pet);
    if (!row)
        logDetail("宠物ID输入异常，函数IsEvolveLevel()执行错误...");
    return row && std::ranges::count(row->evolveLevels, level);
}

// --- What the player has ---

bool PetManager::IsPetUnlock(PetId pet) { return ItemManager::instance->owns(pet.value); }
bool PetManager::hasOwnedAllPet() {
    for (int i = GetPetTotalCount() - 1; i >= 0; --i)
        if (!ItemManager::instance->owns(ItemID::Pet1 + i))
            return false;
    return true;
}
bool PetManager::hasBoughtPetGift() {
    // An empty text means undecided. The answer is saved at once, so that pets collected one by
    // one later don't pass for a bought pack.
    const std::string saved = PlayerUtils::GetString(KEY_GIFT);
    if (!saved.empty())
        return saved == "yes";
    bool all = true;
    for (int i = 0; i < GIFT_PETS; ++i)
        all = all && ItemManager::instance->owns(ItemID::Pet1 + i);
    PlayerUtils::Save(KEY_GIFT, all ? "yes" : "not");
    return all;
}
void PetManager::setPetGiftHasBought() { PlayerUtils::Save(KEY_GIFT, "yes"); }

// --- The pet that is taken along ---

PetId PetManager::m_ActivePetId() {
    const int pet = ScrambledValues::GetInt(KEY_ACTIVE, -1);
    return PetId(pet < ItemID::Pet1 ? -1 : pet);
}
void PetManager::setActivePetId(PetId pet) {
    // Ids below the first pet skip the model check, so taking no pet along works. A refused pet
    // leaves the saved one in place.
    if (pet.value >= ItemID::Pet1 && !PetModelManager::HasPetModel(pet))
        return logWarning("{}设置失败宠物", pet.value);
    ScrambledValues::Save(KEY_ACTIVE, pet.value);
}
void PetManager::ActivatePet(PetId wanted) {
    const PetId pet = idOfAny(wanted);
    if (const Row<PetSkill> skill = getPetSkill(pet); skill && !ItemManager::instance->owns(skill->itemId))
        ItemManager::instance->AddItem(skill->itemId, 1);
    setActivePetId(pet);
    // Read back and not taken from `pet`: setActivePetId() may have refused it, and the saved
    // value and the event must name the pet that is really along.
    const int active = m_ActivePetId().value;
    logDetail("激活了宠物：{}", active);
    PlayerUtils::Save(KEY_EQUIPPED, active);
    GameEventDispatcher::dispatcherEvent(&current(), PetEquipeStatusChangeEvent(active));
}
bool PetManager::IsPetActivated(PetId pet) {
    logDetail("判断宠物是否出战：{}\t{}", pet.value, m_ActivePetId().value);
    return pet == m_ActivePetId();
}
void PetManager::Initialize() {
    if (PetModelManager::instance)
        PetModelManager::instance->Initialize();
    PetRewardManager::current().Initialize();
    // A pet whose model is gone isn't activated but stays saved under KEY_EQUIPPED, so a later
    // start can try it again.
    setActivePetId(PetId(PlayerUtils::GetInt(KEY_EQUIPPED, -1)));
    logDetail("激活了宠物：{}（没有出战宠物时PetID = -1）", m_ActivePetId().value);
}

// --- Progress ---

void PetManager::UpgradePet(PetId id, int steps) {
    const Row<Pet> pet = getPet(id);
    const int level = pet ? pet->m_Level() : 0;
    const Row<PetLevelConfig> config = getLevelConfig(id, level);
    if (!config || steps < 1)
        return;
    const int done = sumWithin(pet->getSecondLevel(level), steps), needed = config->upgradeTimes;
    // With 5 steps needed and 3 done, 2 more complete the level. An ordinary level is then left at
    // once; a level with an evolution stays at 5 of 5 until one more step makes 6, which evolves
    // the pet and is saved as 5.
    const bool waits = IsEvolveLevel(id, level), evolves = waits && done > needed;
    pet->SaveSencondLevel(level, evolves ? done - 1 : done);  // evolving is a step that isn't counted
    // One level at most, however many steps came: on an ordinary level, 3 of 5 plus 4 saves 7, and
    // the surplus isn't carried to the next level.
    if (evolves || (!waits && done >= needed))
        ItemManager::instance->UpgradeItem(id.value, 1);
    GameEventDispatcher::dispatcherEvent(PetUpgradeEvent(id.value, evolves));
}
void PetManager::QuickUpgradePet(PetId id, int toLevel) {
    const Row<Pet> pet = getPet(id);
    if (!pet)
        return;
    // One past the last level is allowed: with 10 levels, 11 means that the steps of the tenth are
    // done too.
    toLevel = std::clamp(toLevel, 0, pet->MaxLevel() + 1);
    for (int level = 1; level < toLevel; ++level)
        if (const Row<PetLevelConfig> config = getLevelConfig(id, level))
            pet->AddSecondLevel(level, config->upgradeTimes);
    pet->setLevel(std::max(toLevel, pet->m_Level()));  // no pet ever loses a level
    // Target 0 grants nothing, though the event below is still raised.
    if (toLevel > 0 && !ItemManager::instance->owns(id.value))
        ItemManager::instance->AddItem(id.value, 1);
    GameEventDispatcher::dispatcherEvent(PetUpgradeEvent(id.value, true));
    if (UIPetInterface* const screens = UIPetInterfaceManager::Instance().atmUIInf)
        screens->SaveUpgradeItemId(id, toLevel);
    logDetail("pet  {}", id.value);
}
void PetManager::EvolvePet(PetId id) {
    const Row<Pet> pet = getPet(id);
    const EvolveInfo* const stage = pet ? pet->stageAhead(pet->m_Level()) : nullptr;
    if (!stage)
        return;
    // The next stage begins after this level: if it is 10, a pet at level 4 has levels 1 to 10
    // filled up and goes to 11. Levels with more steps than needed keep them.
    const int last = stage->level;
    for (int level = 1; level <= last; ++level)
        if (const Row<PetLevelConfig> config = getLevelConfig(id, level); config && pet->getSecondLevel(level) < config->upgradeTimes)
            pet->SaveSencondLevel(level, config->upgradeTimes);
    pet->setLevel(last + 1);
    GameEventDispatcher::dispatcherEvent(PetUpgradeEvent(id.value, true));
}
