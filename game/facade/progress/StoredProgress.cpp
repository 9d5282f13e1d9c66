#include "game/facade/progress/StoredProgress.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/widgets/Grid.h"
#include "game/core/ItemID.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/core/StrayTaps.h"
#include "game/facade/DataController.h"
#include "game/facade/UICurrencyType.h"
#include "game/facade/progress/UIMissionSystem.h"
#include "game/facade/progress/UIReadData.h"
#include "game/older/Older.h"
#include "game/older/OlderPrice.h"
#include "game/older/heroes/UIGameRunUpdateItem.h"
#include "game/older/heroes/UIGameRunUpdateRole.h"
#include "game/older/heroes/UIGameRunUpdateSkill.h"
#include "game/older/heroes/UIItemDescription.h"
#include "game/older/heroes/UISkillItemDescription.h"
#include "game/older/heroes/UISkillUpdateProperty.h"
#include "game/older/heroes/UIUpdateHero.h"
#include "game/older/heroes/UIUpdateRoleProperty.h"
#include "game/older/progress/OlderSkills.h"
#include "game/older/run/UIGameRun.h"
#include "game/older/run_end/UIGameDieOver.h"
#include "game/older/shops/UIGameRunToolsShop.h"
#include "game/sdk/ServiceBridge.h"
#include <climits>
#include <optional>

using Saved = ScrambledPreferences;
using enum missionType;

static constexpr int SAVED_COSTS = 2;  // of the skill costs and tool times, only the first two are read back
static constexpr int HERO_PRICES[] = {0, 60, 120, 200};

template <class... Numbers> static std::string keyOf(std::string name, int first, Numbers... more) {
    name += textOf("{}", first);
    ((name += textOf("_{}", more)), ...);
    return name;
}
static int ValidateRoleId(int id) { return id < ItemID::Role1 ? id + ItemID::Role1 : id; }
static bool isHero(int index) { return index >= 0 && index < StoredProgress::HEROES; }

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

int StoredProgress::GetPlayerCurrency(UICurrencyType type) { return ScrambledPreferences::GetInt(walletKey(type), amountAtFirst(type)); }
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
    if (UIGameRunToolsShop::instance)
        UIGameRunToolsShop::instance->FlushAll();
    if (UIGameRun::instance)
        UIGameRun::instance->FlushAll();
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
int StoredProgress::heroPrice(int hero) { return isHero(hero) ? HERO_PRICES[hero] : 0; }
// The hero is also granted in the item store, because a run makes him the current hero of both sets of menus.
void StoredProgress::OnUnlockHero(int hero) {
    if (!isHero(hero) || isCurHeroUnlock(hero) || !OlderPrice{OlderPrice::Diamonds, heroPrice(hero)}.pay())
        return;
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
    return OlderSkills::typeAt(Saved::GetInt(keyOf("heroskillType", hero, skillIndex), -1));
}
void StoredProgress::SetHeroSkillType(int hero, UISkillType type, int skillIndex) {
    Saved::Save(keyOf("heroskillType", hero, skillIndex), OlderSkills::positionOf(type));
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
int StoredProgress::getMissionTotalNum(int mission_index) const { return Older::tables().mission(mission_index).mission_value; }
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
    const auto own = [&](int slot) { return OlderSkills::isOwn(getHeroSkillType(hero, slot)); };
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

void StoredProgress::readBonuses() {
    RefreshRoleAttack();
    RefreshRoleMaxHP();
    RefreshRoleSkillCost();
    RefreshRoleToolsTime();
}

void StoredProgress::RefreshRoleAttack() {
    for (int hero = 0; hero < HEROES; ++hero)
        EquipAttackAdd[std::size_t(hero)] = Saved::GetInt(attackKey(hero));
}
void StoredProgress::setRoleAttack(int roleID, const PerHero& curattackValue) {
    if (const int hero = indexOfRole(roleID); isHero(hero))
        Saved::Save(attackKey(hero), curattackValue[std::size_t(hero)]);
}
void StoredProgress::ResetRoleAddAttack(int roleID) {
    if (const int hero = indexOfRole(roleID); isHero(hero))
        Saved::Save(attackKey(hero), EquipAttackAdd[std::size_t(hero)] = 0);
}
int StoredProgress::getRoleAttack(int roleID, int level) {
    const int hero = indexOfRole(roleID);
    if (!isHero(hero))
        return 0;
    const int bonus = EquipAttackAdd[std::size_t(hero)] = Saved::GetInt(attackKey(hero));
    return level >= 0 && level < LEVELS ? UIconfig::AttackAdd[hero][level] + bonus : 0;
}
int StoredProgress::GetRoleCurrentAttack(int skillIndex) {
    const int hero = Older::hero(), attack = getRoleAttack(hero, Older::heroLevel());
    const UISkillType type = skillIndex == -1 ? UISkillType::Skill_null : getHeroSkillType(hero, skillIndex);
    if (type == UISkillType::Skill_null || type > UISkillType::Fire_Storm)
        return attack;
    const int kind = int(type) - 1;
    return attack + UIconfig::skillupdateAttack[hero][kind][OlderSkills::isOwn(type) ? max(getHeroSkillLevel(hero, kind), 0) : 0];
}

void StoredProgress::RefreshRoleMaxHP() { load(MaxHP, "heroMaxHP_", LEVELS); }
void StoredProgress::setRoleMaxHP(int roleID, const Grid& curHPValue) { save(curHPValue, "heroMaxHP_", roleID, LEVELS); }
int StoredProgress::getRoleMaxHP(int roleID, int level) { return take(MaxHP, "heroMaxHP_", roleID, level, LEVELS); }
void StoredProgress::setRoleMaxHp(int roleID, const PerHero& curMaxHPValue) {
    if (isHero(roleID))
        Saved::Save(keyOf("heroMaxHp_", roleID), curMaxHPValue[std::size_t(roleID)]);
}
int StoredProgress::getRoleMaxHp(int roleID, int level) {
    if (!isHero(roleID) || level < 0 || level >= LEVELS)
        return 0;
    int& hitPoints = cell(MaxHP, roleID, level);
    return hitPoints = Saved::GetInt(keyOf("heroMaxHp_", roleID, level), hitPoints);
}
int StoredProgress::getCurrentRoleMaxHp(int heroItem, int roleLevel) {
    return getRoleMaxHp(heroItem - ItemID::Role1, roleLevel) + GetEquipOnMaxHp(heroItem - ItemID::Role1);
}

static std::string hitPointsKey(int hero) { return keyOf("EquipOnMaxHp_", hero); }

void StoredProgress::RefreshEquipOnMaxHp() {
    for (int hero = 0; hero < HEROES; ++hero)
        EquipOnAddroleHp[std::size_t(hero)] = Saved::GetInt(hitPointsKey(hero), EquipOnAddroleHp[std::size_t(hero)]);
}
int StoredProgress::GetEquipOnMaxHp(int roleID) {
    return isHero(roleID) ? EquipOnAddroleHp[std::size_t(roleID)] = Saved::GetInt(hitPointsKey(roleID)) : 0;
}
void StoredProgress::AddEquipOnMaxHp(int roleID, int addValue) {
    if (isHero(roleID))
        Saved::Save(hitPointsKey(roleID), EquipOnAddroleHp[std::size_t(roleID)] = max(GetEquipOnMaxHp(roleID) + addValue, 0));
}
void StoredProgress::ResetEquipOnMaxHp(int roleID) {
    if (isHero(roleID))
        Saved::Save(hitPointsKey(roleID), EquipOnAddroleHp[std::size_t(roleID)] = 0);
}

void StoredProgress::RefreshRoleSkillCost() { load(SkillCost, "heroSkillCost_", SAVED_COSTS); }
void StoredProgress::setRoleSkillCost(int roleID, const Grid& curCostValue) { save(curCostValue, "heroSkillCost_", roleID, SAVED_COSTS); }
void StoredProgress::ResetRoleSkillCost(int roleID) { clear(SkillCost, "heroSkillCost_", roleID); }
int StoredProgress::getRoleSkillCost(int roleID, int level) { return take(SkillCost, "heroSkillCost_", roleID, level, SAVED_COSTS); }
void StoredProgress::RefreshRoleToolsTime() { load(ToolsTime, "heroToolsTime_", SAVED_COSTS); }
void StoredProgress::setRoleToolsTime(int roleID, const Grid& curToolsTime) { save(curToolsTime, "heroToolsTime_", roleID, LEVELS); }
void StoredProgress::ResetRoleToolsTime(int roleID) { clear(ToolsTime, "heroToolsTime_", roleID); }
int StoredProgress::getRoleToolsTime(int roleID, int level) { return take(ToolsTime, "heroToolsTime_", roleID, level, SAVED_COSTS); }

int StoredProgress::getBaoxiangNum() const { return Saved::GetInt("RoleBaoxiang"); }
void StoredProgress::setBaoxiangNum(int addnum) { Saved::Save("RoleBaoxiang", max(getBaoxiangNum() + addnum, 0)); }

// --- Grants ---

template <class... Screens> static void flushOpen() { ((Screens::isOpen() ? Screens::instance->FlushAll() : void()), ...); }

void StoredProgress::PlayerUpdateLevel(int addlevel) {
    logDetail("开始升级咯~~~~");
    addHeroLevel(Older::heroItem(), addlevel);
    UIGameDieOver::RefreshItemState();
    needDriftWords = true;
    flushOpen<UIUpdateRoleProperty, UIUpdateHero, UIGameRun, UIGameRunUpdateRole>();
    needDriftWords = false;
    Older::ui().setSkillNone(false);
}
void StoredProgress::PlayerUpdateSkillLevel(int addSkilllevel) {
    logDetail("开始升级咯~~~~");
    if (UIGameRunUpdateSkill::isOpen())
        addHeroSkillLevel(Older::hero(), addSkilllevel, UIGameRunUpdateSkill::instance->skillUpdateIndex);
    else if (UISkillUpdateProperty::instance)
        addHeroSkillLevel(Older::hero(), addSkilllevel, UISkillUpdateProperty::instance->skillUpdateIndex);
    needDriftWords = true;
    flushOpen<UISkillUpdateProperty, UIUpdateHero, UIGameRunUpdateSkill>();
    needDriftWords = false;
}
void StoredProgress::PlayerRefreshSkill() {
    if (UISkillItemDescription::isOpen())
        UISkillItemDescription::instance->PaymentFlush();
}
void StoredProgress::PlayerEquipQuickAchieve(int hero, int item) {
    setMissionState(hero, item, UIStateSet::Complete);
    needDriftWords = true;
    if (UIItemDescription::isOpen())
        UIItemDescription::instance->TimeToGetAllReward();
    else if (UIGameRunUpdateItem::isOpen())
        UIGameRunUpdateItem::instance->TimeToGetAllReward();
    flushOpen<UIItemDescription, UIGameRunUpdateItem, UIUpdateHero, UIGameRun>();
    needDriftWords = false;
}
