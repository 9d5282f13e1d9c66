#include "game/facade/progress/StoredProgress.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "game/core/ItemID.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/core/StrayTaps.h"
#include "game/facade/NimUIInterface.h"
#include "game/facade/progress/UIMissionSystem.h"
#include "game/facade/progress/UIReadData.h"
#include "game/heroes/HeroDeals.h"
#include "game/sdk/ServiceBridge.h"
#include <algorithm>
#include <climits>
#include <optional>
#include <utility>

using Saved = ScrambledPreferences;
using enum missionType;

static constexpr int SAVED_COSTS = 2;  // of the skill costs and tool times, only the first two are read back

template <class... Numbers> static std::string keyOf(std::string name, int first, Numbers... more) {
    name += textOf("{}", first);
    ((name += textOf("_{}", more)), ...);
    return name;
}
static int ValidateRoleId(int id) { return id < ItemID::Role1 ? id + ItemID::Role1 : id; }
static bool isHero(int index) { return index >= 0 && index < StoredProgress::HEROES; }

int StoredProgress::selectedHero() {
    const int index = ValidateRoleId(HeroDeals::currentHero().value) - ItemID::Role1;
    return isHero(index) ? index : 0;
}

// --- The wallet ---

namespace {
struct Currency {
    const char* name;
    int atFirst;
};
}  // namespace
static constexpr Currency CURRENCIES[] = {  // by UICurrencyType; the names are saved
    {"Coin", 1000},           {"Diamond", 10},
    {"Diamond_Coin", 0},      {"Tools2_WudiChange", 0},
    {"Tools1_Protect", 1},    {"Tools3_DoubleAttack", 1},
    {"Tools4_HpRecovery", 1}, {"Tools5_YijiBisha", 1},
    {"Tools_all", 0},         {"Tools7_Resist_damage", 0},
    {"Tools8_Relife", 0},     {"Tools9_ToolsTime", 0},
    {"Red_Rune", 0},          {"Yellow_Rune", 0},
    {"Blue_Rune", 0},         {"Green_Rune", 0},
    {"Cyan_Blue_Rune", 0},    {"Pony_roll1", 0},
    {"Pony_roll2", 0},        {"Pony_roll3", 0},
    {"Pony_roll4", 0},        {"Pony_roll5", 0},
    {"Pony_roll6", 0}};
static std::string walletKey(UICurrencyType type) { return std::string("Currency") + CURRENCIES[int(type)].name; }

static int amountAtFirst(UICurrencyType type) {
    using enum UICurrencyType;
    constexpr int TESTERS_RUNES = 6;
    const bool given = type == Red_Rune || type == Yellow_Rune || type == Green_Rune || type == Cyan_Blue_Rune;
    return given && Platform::isTestMode() ? TESTERS_RUNES : CURRENCIES[int(type)].atFirst;
}

int StoredProgress::GetPlayerCurrency(UICurrencyType type) const { return ScrambledPreferences::GetInt(walletKey(type), amountAtFirst(type)); }
void StoredProgress::AddPlayerCurrency(UICurrencyType type, int num) {
    const long long sum = (long long)GetPlayerCurrency(type) + num;
    ScrambledPreferences::Save(walletKey(type), int(clamp(sum, 0LL, (long long)INT_MAX)));
}
bool StoredProgress::CostCurrency(UICurrencyType type, int num) {
    if (GetPlayerCurrency(type) < num)
        return false;
    AddPlayerCurrency(type, -num);
    if (type == UICurrencyType::Diamond && num > 0)
        StrayTaps::ignoreHere();
    return true;
}
void StoredProgress::PlayerAddTools(UICurrencyType type, int num) {
    if (type == UICurrencyType::Tools_all) {
        for (UICurrencyType tool : {UICurrencyType::Tools1_Protect, UICurrencyType::Tools3_DoubleAttack, UICurrencyType::Tools4_HpRecovery})
            AddPlayerCurrency(tool, num);
        type = UICurrencyType::Tools5_YijiBisha;
    }
    AddPlayerCurrency(type, num);
    showGrant(ProgressGrantEvent::Tools);
}
void StoredProgress::setHeroDiamonts(int diamonts) { AddPlayerCurrency(UICurrencyType::Diamond, diamonts - getHeroDiamonts()); }
void StoredProgress::setHeroCoins(int number) { AddPlayerCurrency(UICurrencyType::Coin, number - getHeroCoins()); }

// --- Heroes ---

static int levelOfItem(int item) { return ItemManager::instance->has(item) ? ItemManager::instance->level(item) : 0; }
int StoredProgress::getHeroLevel(int heroId) const { return levelOfItem(ValidateRoleId(heroId)); }
int StoredProgress::getHeroNextLevel(int heroId) const { return levelOfItem(heroId) + 1; }
void StoredProgress::addHeroLevel(int heroId, int delta) { ItemManager::instance->UpgradeItem(heroId, delta); }
void StoredProgress::setHeroLevel(int heroId, int level) { addHeroLevel(heroId, level - getHeroLevel(heroId)); }
void StoredProgress::setHeroUnlock(int heroId) {
    if (ItemManager::instance->has(heroId) && levelOfItem(heroId) < 1)
        setHeroLevel(heroId, 1);
}
bool StoredProgress::isCurHeroUnlock(int hero) {
    if (hero == 0)
        saveHeroUnlock(0);
    return Saved::GetString(keyOf("heroUnlock", hero), "0") == "1";
}
void StoredProgress::saveHeroUnlock(int hero) { Saved::Save(keyOf("heroUnlock", hero), 1); }
void StoredProgress::UnlockHeroAtonce(int heroID) {
    setHeroUnlock(ValidateRoleId(heroID));
    if (getMissionState(heroID, 0) != UIStateSet::Complete)
        setMissionState(heroID, 0, UIStateSet::Open);
}
// The hero is also granted in the item store, because a run makes him the current hero of both sets of menus.
void StoredProgress::OnUnlockHero(int hero) {
    saveHeroUnlock(hero);
    UnlockHeroAtonce(hero);
    if (ItemManager::instance->count(ValidateRoleId(hero)) < 1)
        ItemManager::instance->AddItem(ValidateRoleId(hero), 1);
}

// --- Skill slots ---

int StoredProgress::getHeroSkillLevel(int hero, int skillIndex) const {
    return clamp(Saved::GetInt(keyOf("heroskillLevel", hero, skillIndex), -1), -1, MaxSkillLevel);
}
int StoredProgress::getHeroNextSkillLevel(int hero, int skillIndex) const { return min(getHeroSkillLevel(hero, skillIndex) + 1, MaxSkillLevel); }
void StoredProgress::SetHeroSkillLevel(int hero, int skilllevel, int skillIndex) {
    Saved::Save(keyOf("heroskillLevel", hero, skillIndex), min(skilllevel, MaxSkillLevel));
}
void StoredProgress::addHeroSkillLevel(int hero, int delta, int skillIndex) {
    SetHeroSkillLevel(hero, getHeroSkillLevel(hero, skillIndex) + delta, skillIndex);
}
UISkillType StoredProgress::getHeroSkillType(int hero, int skillIndex) const {
    const int place = Saved::GetInt(keyOf("heroskillType", hero, skillIndex), -1);
    return place >= 0 && place < int(std::size(skilltype)) ? skilltype[place] : UISkillType::Skill_null;
}
void StoredProgress::SetHeroSkillType(int hero, UISkillType type, int skillIndex) {
    Saved::Save(keyOf("heroskillType", hero, skillIndex), int(std::ranges::find(skilltype, type) - skilltype));
}
int StoredProgress::getRefreshTime() const { return Saved::GetInt("RefreshTime", 1); }
void StoredProgress::setRefreshTime(int times) { Saved::Save("RefreshTime", times); }
int StoredProgress::getHeroRefreshTime(int hero, int skillindex) const { return Saved::GetInt(keyOf("RefreshTime_", hero, skillindex)); }
void StoredProgress::setHeroRefreshTime(int hero, int skillindex, int times) { Saved::Save(keyOf("RefreshTime_", hero, skillindex), times); }

// --- Equipment missions ---

UIStateSet StoredProgress::getMissionState(int role, int EquipID) const {
    return Saved::GetInt(keyOf("MissionState_", role, EquipID)) == int(UIStateSet::Complete) ? UIStateSet::Complete : UIStateSet::Open;
}
void StoredProgress::setMissionState(int role, int EquipID, UIStateSet Completestate) {
    Saved::Save(keyOf("MissionState_", role, EquipID), int(Completestate));
}
bool StoredProgress::getMissionConditionComplete(int roleID, int EquipID, int ConditionID) const {
    return Saved::GetInt(keyOf("MissionCondition_", roleID, EquipID, ConditionID)) == 1;
}
void StoredProgress::SetMissionConditionComplete(int roleID, int EquipID, int ConditionID, bool isComplete) {
    Saved::Save(keyOf("MissionCondition_", roleID, EquipID, ConditionID), int(isComplete));
}
int StoredProgress::getMissionTotalNum(int mission_index) const { return UIReadData::get().mission(mission_index).mission_value; }
int StoredProgress::getCurrentMissionNum(int hero, int, const std::string& desc, int) {
    return isCurHeroUnlock(hero) ? getCurrentMissionTypeValue(hero, UIMissionSystem::getCurrentMissionType(desc)) : 0;
}
bool StoredProgress::isMissionComplete(int hero, int ItemId, const std::string& desc, int conditionIndex) {
    return getCurrentMissionNum(hero, ItemId, desc, conditionIndex) >= getMissionTotalNum(conditionIndex);
}

static std::optional<UICurrencyType> currencyBehind(missionType type) {
    if (countsRunes(type))
        return UICurrencyType(int(UICurrencyType::Red_Rune) + int(type) - int(Mission_Rune_Red));
    return type == Mission_CoinNum ? std::optional(UICurrencyType::Coin) : std::nullopt;
}
int StoredProgress::getCurrentMissionTypeValue(int hero, missionType type) const {
    const auto& game = NimUIInterface::gameInterface;
    const auto slots = [](const auto& test) { return int(test(0)) + int(test(1)); };
    const auto own = [&](int slot) { return isOwnSkill(getHeroSkillType(hero, slot)); };
    if (const auto currency = currencyBehind(type))
        return GetPlayerCurrency(*currency);
    switch (type) {
    case Mission_RunDistance: return int(game->CurDistance());
    case Mission_MaxKillEnemy: return game->KillEnemysCount();
    case Mission_MaxKillEnemy_Wolf: return game->WolfCount();
    case Mission_MaxKillEnemy_Ghoul: return game->ShiguiCount();
    case Mission_MaxKillEnemy_Tree: return game->ShuguaiCount();
    case Mission_RoleLevel: return getHeroLevel(hero);
    case Mission_GetOwnSkillNum: return slots(own);
    case Mission_OwnSkillLevel_To2: return slots([&](int slot) { return own(slot) && getHeroSkillLevel(hero, slot) > 0; });
    case Mission_EitherskillOpen: return slots([&](int slot) { return getHeroSkillType(hero, slot) != UISkillType::Skill_null; });
    default: return -1;
    }
}
void StoredProgress::reduceCurrentMissionTypeValue(int, missionType type, int reducevalue) {
    if (const auto currency = currencyBehind(type))
        AddPlayerCurrency(*currency, -reducevalue);
}
void StoredProgress::setcurMission(int hero, int ItemId, int conditionIndex, int missionvalue) {
    Saved::Save(keyOf("heromission", hero, ItemId, conditionIndex), missionvalue);
    logDetail("setcurMission:{}_{}_{}Value:{}", hero, ItemId, conditionIndex, missionvalue);
}
void StoredProgress::addcurMission(int hero, int ItemId, int conditionIndex, const std::string& desc) {
    setcurMission(hero, ItemId, conditionIndex, getCurrentMissionNum(hero, ItemId, desc, conditionIndex) + 1);
}

// --- Bonuses ---

static int& cell(StoredProgress::Grid& grid, int hero, int column) { return grid[std::size_t(hero)][std::size_t(column)]; }
static void load(StoredProgress::Grid& grid, const char* name, int columns) {
    for (int hero = 0; hero < StoredProgress::HEROES; ++hero)
        for (int column = 0; column < columns; ++column)
            cell(grid, hero, column) = Saved::GetInt(keyOf(name, hero, column), cell(grid, hero, column));
}
static void save(const StoredProgress::Grid& grid, const char* name, int hero, int columns) {
    for (int column = 0; isHero(hero) && column < columns; ++column)
        Saved::Save(keyOf(name, hero, column), grid[std::size_t(hero)][std::size_t(column)]);
}
static void clear(StoredProgress::Grid& grid, const char* name, int hero) {
    for (int column = 0; isHero(hero) && column < SAVED_COSTS; ++column)
        cell(grid, hero, column) = 0;
    save(grid, name, hero, SAVED_COSTS);
}
// A saved value takes the place of the table's.
static int take(StoredProgress::Grid& grid, const char* name, int hero, int column, int columns) {
    if (!isHero(hero) || column < 0 || column >= columns)
        return 0;
    int& value = cell(grid, hero, column);
    return value = Saved::GetInt(keyOf(name, hero, column), value);
}
static int indexOfRole(int roleID) { return ValidateRoleId(roleID) - ItemID::Role1; }
static std::string attackKey(int hero) { return keyOf("heroAttackAdd_", ItemID::Role1 + hero); }

StoredProgress::Values& StoredProgress::values() {
    if (!std::exchange(valuesRead, true)) {
        RefreshRoleAttack();
        RefreshRoleMaxHP();
        RefreshRoleSkillCost();
        RefreshRoleToolsTime();
    }
    return valuesNow;
}

void StoredProgress::RefreshRoleAttack() {
    for (int hero = 0; hero < HEROES; ++hero)
        values().EquipAttackAdd[std::size_t(hero)] = Saved::GetInt(attackKey(hero));
}
void StoredProgress::setRoleAttack(int roleID, const PerHero& curattackValue) {
    if (const int hero = indexOfRole(roleID); isHero(hero))
        Saved::Save(attackKey(hero), curattackValue[std::size_t(hero)]);
}
void StoredProgress::ResetRoleAddAttack(int roleID) {
    if (const int hero = indexOfRole(roleID); isHero(hero))
        Saved::Save(attackKey(hero), values().EquipAttackAdd[std::size_t(hero)] = 0);
}
int StoredProgress::getRoleAttack(int roleID, int level) {
    const int hero = indexOfRole(roleID);
    if (!isHero(hero))
        return 0;
    const int bonus = values().EquipAttackAdd[std::size_t(hero)] = Saved::GetInt(attackKey(hero));
    return level >= 0 && level < LEVELS ? UIconfig::AttackAdd[hero][level] + bonus : 0;
}
int StoredProgress::GetRoleCurrentAttack(int skillIndex) {
    const int hero = selectedHero(), attack = getRoleAttack(hero, getHeroLevel(hero));
    const UISkillType type = skillIndex == -1 ? UISkillType::Skill_null : getHeroSkillType(hero, skillIndex);
    if (type == UISkillType::Skill_null || type > UISkillType::Fire_Storm)
        return attack;
    const int kind = int(type) - 1;
    return attack + UIconfig::skillupdateAttack[hero][kind][isOwnSkill(type) ? max(getHeroSkillLevel(hero, kind), 0) : 0];
}

void StoredProgress::RefreshRoleMaxHP() { load(values().MaxHP, "heroMaxHP_", LEVELS); }
void StoredProgress::setRoleMaxHP(int roleID, const Grid& curHPValue) { save(curHPValue, "heroMaxHP_", roleID, LEVELS); }
int StoredProgress::getRoleMaxHP(int roleID, int level) { return take(values().MaxHP, "heroMaxHP_", roleID, level, LEVELS); }
void StoredProgress::setRoleMaxHp(int roleID, const PerHero& curMaxHPValue) {
    if (isHero(roleID))
        Saved::Save(keyOf("heroMaxHp_", roleID), curMaxHPValue[std::size_t(roleID)]);
}
int StoredProgress::getRoleMaxHp(int roleID, int level) {
    if (!isHero(roleID) || level < 0 || level >= LEVELS)
        return 0;
    int& hitPoints = cell(values().MaxHP, roleID, level);
    return hitPoints = Saved::GetInt(keyOf("heroMaxHp_", roleID, level), hitPoints);
}
int StoredProgress::getCurrentRoleMaxHp(int heroItem, int roleLevel) {
    return getRoleMaxHp(heroItem - ItemID::Role1, roleLevel) + GetEquipOnMaxHp(heroItem - ItemID::Role1);
}

static std::string hitPointsKey(int hero) { return keyOf("EquipOnMaxHp_", hero); }

void StoredProgress::RefreshEquipOnMaxHp() {
    for (int hero = 0; hero < HEROES; ++hero)
        values().EquipOnAddroleHp[std::size_t(hero)] = Saved::GetInt(hitPointsKey(hero), values().EquipOnAddroleHp[std::size_t(hero)]);
}
int StoredProgress::GetEquipOnMaxHp(int roleID) {
    return isHero(roleID) ? values().EquipOnAddroleHp[std::size_t(roleID)] = Saved::GetInt(hitPointsKey(roleID)) : 0;
}
void StoredProgress::AddEquipOnMaxHp(int roleID, int addValue) {
    if (isHero(roleID))
        Saved::Save(hitPointsKey(roleID), values().EquipOnAddroleHp[std::size_t(roleID)] = max(GetEquipOnMaxHp(roleID) + addValue, 0));
}
void StoredProgress::ResetEquipOnMaxHp(int roleID) {
    if (isHero(roleID))
        Saved::Save(hitPointsKey(roleID), values().EquipOnAddroleHp[std::size_t(roleID)] = 0);
}

void StoredProgress::RefreshRoleSkillCost() { load(values().SkillCost, "heroSkillCost_", SAVED_COSTS); }
void StoredProgress::setRoleSkillCost(int roleID, const Grid& curCostValue) { save(curCostValue, "heroSkillCost_", roleID, SAVED_COSTS); }
void StoredProgress::ResetRoleSkillCost(int roleID) { clear(values().SkillCost, "heroSkillCost_", roleID); }
int StoredProgress::getRoleSkillCost(int roleID, int level) { return take(values().SkillCost, "heroSkillCost_", roleID, level, SAVED_COSTS); }
void StoredProgress::RefreshRoleToolsTime() { load(values().ToolsTime, "heroToolsTime_", SAVED_COSTS); }
void StoredProgress::setRoleToolsTime(int roleID, const Grid& curToolsTime) { save(curToolsTime, "heroToolsTime_", roleID, LEVELS); }
void StoredProgress::ResetRoleToolsTime(int roleID) { clear(values().ToolsTime, "heroToolsTime_", roleID); }
int StoredProgress::getRoleToolsTime(int roleID, int level) { return take(values().ToolsTime, "heroToolsTime_", roleID, level, SAVED_COSTS); }

int StoredProgress::getBaoxiangNum() const { return Saved::GetInt("RoleBaoxiang"); }
void StoredProgress::setBaoxiangNum(int addnum) { Saved::Save("RoleBaoxiang", max(getBaoxiangNum() + addnum, 0)); }

// --- Grants ---

void StoredProgress::showGrant(ProgressGrantEvent::Grant grant) {
    needDriftWords = true;
    GameEventDispatcher::dispatcherEvent(ProgressGrantEvent(grant));
    needDriftWords = false;
}
void StoredProgress::PlayerUpdateLevel(int addlevel) {
    logDetail("开始升级咯~~~~");
    addHeroLevel(ItemID::Role1 + selectedHero(), addlevel);
    showGrant(ProgressGrantEvent::HeroLevel);
    NimUIInterface::instance->setSkillNone(false);
}
void StoredProgress::PlayerUpdateSkillLevel(int addSkilllevel) {
    logDetail("开始升级咯~~~~");
    addHeroSkillLevel(selectedHero(), addSkilllevel, shownSkillSlot);
    showGrant(ProgressGrantEvent::SkillLevel);
}
void StoredProgress::PlayerRefreshSkill() { showGrant(ProgressGrantEvent::SkillDraw); }
void StoredProgress::PlayerEquipQuickAchieve(int hero, int item) {
    setMissionState(hero, item, UIStateSet::Complete);
    showGrant(ProgressGrantEvent::Equipment);
}
