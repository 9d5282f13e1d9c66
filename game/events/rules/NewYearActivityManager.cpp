#include "game/events/rules/NewYearActivityManager.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "game/core/Counting.h"
#include "game/core/Ids.h"
#include "game/core/ItemManager.h"
#include "game/core/PendingRewards.h"
#include "game/core/PlayerUtils.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/level_map/rules/ModelLevel_Game_UI_Connector.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include <algorithm>
#include <unordered_map>

static constexpr const char *KEY_LEVEL = "Cur_Quenth_Level", *KEY_EXPERIENCE = "Cur_Quenth_Exp";
static constexpr const char* KEY_PRIZE = "Cur_Quenth_Prize";  // the draw for the next level's rewards; 0: it is still to come
static constexpr const char* KEY_KEPT = "Cur_Quenth_Kept";    // the experience of a lost fight that isn't settled yet
static constexpr int USUAL_LAST_BEAT = 500, WAKES_AT = 6, TOP_HERO_LEVEL = 10;
template <class T> static const std::vector<T> NONE;

struct NewYearActivityManager::Inner final : TableListener {
    using Steps = std::unordered_map<int, std::vector<BossStepConfig>>;
    Table<QuenthVO> levels{"QuenthConfig", NONE<QuenthVO>, &QuenthVO::index, &QuenthVO::ParseVO};
    Table<BossStepConfig> rows{"QuenthSmartBossCfg", NONE<BossStepConfig>, nullptr, &BossStepConfig::ParseVO};
    Steps steps, before;  // by level; those from before can be read until the next reload
    int hitPoints = -1;   // in the current fight; −1: full

    Inner() {
        levels.needsRows = rows.needsRows = true;
        rows.listeners.push_back(this);
    }
    void reloaded(AnyTable&) override {
        before = std::move(steps);
        steps.clear();
    }
    const std::vector<BossStepConfig>* stepsOf(int level) {
        if (steps.empty())
            group();
        const auto found = steps.find(level);
        return found == steps.end() ? nullptr : &found->second;
    }
    void group() {
        for (const BossStepConfig& row : rows.rows())
            steps[row.nIndex].push_back(row);
        for (auto& [level, list] : steps)  // the fight takes the first step that its hit points reach
            std::stable_sort(list.begin(), list.end(), [](const BossStepConfig& a, const BossStepConfig& b) { return a.bossLastHp > b.bossLastHp; });
    }
};

NewYearActivityManager::NewYearActivityManager() : inner(new Inner) {}
NewYearActivityManager::~NewYearActivityManager() { delete inner; }

// --- How far the player is ---

int NewYearActivityManager::CurQuenthLevel() const {
    return std::clamp(PlayerUtils::GetInt(KEY_LEVEL), 0, std::max(rowsFrom(inner->levels, 1) - 1, 0));  // a newer table may be shorter
}
void NewYearActivityManager::setCurQuenthLevel(int completed) {
    if (completed < rowsFrom(inner->levels, 1))
        PlayerUtils::Save(KEY_LEVEL, completed);
}
int NewYearActivityManager::CurQuenthExp() const { return PlayerUtils::GetInt(KEY_EXPERIENCE); }
void NewYearActivityManager::setCurQuenthExp(int experience) { PlayerUtils::Save(KEY_EXPERIENCE, experience); }

int NewYearActivityManager::CurQuenthBlood() { return inner->hitPoints == -1 ? inner->hitPoints = CurQuenthBloodMax() : inner->hitPoints; }
void NewYearActivityManager::setCurQuenthBlood(int hitPoints) { inner->hitPoints = hitPoints; }

long long NewYearActivityManager::experienceOfFight(int minionsKilled) {
    const Row<QuenthVO> next = GetQuenthVOByIndex();
    return next ? 1LL * next->ExpRatBoss * (CurQuenthBloodMax() - CurQuenthBlood()) + 1LL * next->ExpRatFreak * minionsKilled : 0;
}
int NewYearActivityManager::settle(bool won, int minionsKilled) { return settleWith(won, experienceOfFight(minionsKilled)); }
void NewYearActivityManager::keepLoss(int minionsKilled) {
    PlayerUtils::Save(KEY_KEPT, int(min(experienceOfFight(minionsKilled), 1LL * CurQuenthExpNeed())));
}
void NewYearActivityManager::settleKeptLoss() {
    if (const int gained = PlayerUtils::GetInt(KEY_KEPT))
        PendingRewards::collect(settleWith(false, gained));
}

int NewYearActivityManager::settleWith(bool won, long long gained) {
    std::vector<ItemStack> chest;  // of the level that was fought
    for (const QuenthRwdVO& reward : GetCurQuenthRwdVO())
        chest.push_back({reward.ID, reward.Num});
    const long long experience = CurQuenthExp() + gained;
    const bool completed = won || experience >= CurQuenthExpNeed();
    if (completed) {
        setCurQuenthLevel(CurQuenthLevel() + 1);
        PlayerUtils::Save(KEY_PRIZE, 0);
    }
    setCurQuenthExp(completed ? 0 : int(experience));
    PlayerUtils::Delete(KEY_KEPT);
    setCurQuenthBlood(CurQuenthBloodMax());
    return completed ? PendingRewards::add("holiday", chest) : 0;
}

// --- The next level ---

Row<QuenthVO> NewYearActivityManager::GetQuenthVOByIndex(int level) const { return inner->levels.row(level == NEXT ? CurQuenthLevel() + 1 : level); }
const std::vector<BossStepConfig>* NewYearActivityManager::GetBossStepCfgVO(int level) const {
    return inner->stepsOf(level == NEXT ? CurQuenthLevel() + 1 : level);
}
int NewYearActivityManager::CurQuenthBloodMax() const {
    if (const Row<QuenthVO> next = GetQuenthVOByIndex())
        return next->BossHP;
    logError("读取 {} 级年兽关卡血量数据错误！", CurQuenthLevel() + 1);
    return 1;
}
int NewYearActivityManager::CurQuenthExpNeed() const {
    if (const Row<QuenthVO> next = GetQuenthVOByIndex())
        return next->ExpNeed;
    logError("读取 {} 级年兽关卡经验值错误！", CurQuenthLevel() + 1);
    return 1;
}
int NewYearActivityManager::GetCurPhysicalNeed() const {
    const Row<QuenthVO> next = GetQuenthVOByIndex();
    return next ? next->PhysicalNeed : 0;
}
int NewYearActivityManager::GetCurLastBeatHP() const {
    const Row<QuenthVO> next = GetQuenthVOByIndex();
    return next ? next->LastBeatHP : USUAL_LAST_BEAT;
}
const std::vector<int>* NewYearActivityManager::GetCurVecAngryHP() const {
    const Row<QuenthVO> next = GetQuenthVOByIndex();
    return next ? &next->vecAngryHP : nullptr;
}
int NewYearActivityManager::GetQuenthExpMax(int level) const {
    const Row<QuenthVO> after = GetQuenthVOByIndex(level + 1);
    return after ? after->ExpNeed : 0;
}

// Each group has the same share of a hundred; what is left over is the first one's. It is drawn once a level, because
// the entry screen's chest already shows what the win will bring.
std::vector<QuenthRwdVO> NewYearActivityManager::GetCurQuenthRwdVO() const {
    const Row<QuenthVO> next = GetQuenthVOByIndex();
    if (!next || next->vecRewardLsts.empty())
        return {};
    if (PlayerUtils::GetInt(KEY_PRIZE) == 0)
        PlayerUtils::Save(KEY_PRIZE, Random::current().range(1, 100));
    const int groups = int(next->vecRewardLsts.size()), share = 100 / groups, group = share > 0 ? PlayerUtils::GetInt(KEY_PRIZE) / share : 0;
    return next->vecRewardLsts[std::size_t(group >= 0 && group < groups ? group : 0)];
}

// --- Help ---

int NewYearActivityManager::GetBossLevelAttack(BossAttackType type) const {
    return ModelLevel_Interface::getInterface()->GetCurBossTouchAttack(int(type));
}
EQuenthHelpType NewYearActivityManager::GetQuenthHelpType() const {
    ModelLevel_Game_UI_Connector& game = *ModelLevel_Interface::getInterface();
    const auto owned = [](int item) { return ItemManager::instance->owns(item); };
    const HeroId hero(game.GetCurRoleID());
    const int level = ItemManager::instance->level(hero.value);
    if (level < WAKES_AT)
        return EQuenthHelpType::RoleWakeUp;
    if (!owned(idOf(PetIndex(indexOf(hero).value)).value) && !owned(ItemID::Pet2))
        return EQuenthHelpType::BuyPet;
    if (!owned(game.GetCurRoleWeaponID()))
        return EQuenthHelpType::BuyWeapon;
    if (game.IsWeaponEnchantable())
        return EQuenthHelpType::EnchantWeapon;
    if (game.isPetOneKeyUpgradable())
        return EQuenthHelpType::UpgradePet;
    if (game.isWeaponOneKeyUpgradable())
        return EQuenthHelpType::UpgradeWeapon;
    return level < TOP_HERO_LEVEL ? EQuenthHelpType::UpgradeRole : EQuenthHelpType::None;
}
