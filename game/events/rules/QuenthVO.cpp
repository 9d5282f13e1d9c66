#include "game/events/rules/QuenthVO.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "game/core/ItemManager.h"
#include "game/core/Limits.h"
#include "game/core/NumberList.h"
#include <algorithm>

static constexpr const char *LEVELS = "QuenthConfig", *STEPS = "QuenthSmartBossCfg";
static constexpr Limit<QuenthVO> LEVEL_LIMITS[] = {
    {"BossHP", &QuenthVO::BossHP, 1, 100'000'000},      {"PhysicalNeed", &QuenthVO::PhysicalNeed, 0, 100},
    {"ExpNeed", &QuenthVO::ExpNeed, 1, 100'000'000},    {"ExpRatBoss", &QuenthVO::ExpRatBoss, 0, 10'000},
    {"ExpRatFreak", &QuenthVO::ExpRatFreak, 0, 10'000},
};
static constexpr Limit<BossStepConfig> STEP_LIMITS[] = {
    {"interval", &BossStepConfig::interval, .1f, 60}, {"maxEnemyCount", &BossStepConfig::maxEnemyCount, 0, 20},  // each is a figure in the run
};

static QuenthRwdVO rewardOf(const ItemStack& stack) {
    if (!ItemManager::instance->has(stack.itemId))
        return {stack.itemId, stack.count};
    const Item& item = ItemManager::instance->GetItem(stack.itemId);
    return {stack.itemId, stack.count, textOf("{} x{}", item.name, stack.count), item.spriteName};
}
const char* QuenthVO::ParseVO(QuenthVO& row) {
    keepWithin(LEVEL_LIMITS, row, LEVELS, row.index);
    row.vecAngryHP = numbersOf(row.strAngryHP, '_', 0, LEVELS, row.index, "strAngryHP");
    std::sort(row.vecAngryHP.rbegin(), row.vecAngryHP.rend());
    for (const std::string_view group : Parts(row.ExpRewards, ';')) {
        std::vector<QuenthRwdVO> rewards;
        for (const ItemStack& stack : itemStacksOf(group, textOf("{}, {}: ExpRewards", LEVELS, row.index), ItemStack::Ids::Any))
            rewards.push_back(rewardOf(stack));
        if (!rewards.empty())
            row.vecRewardLsts.push_back(std::move(rewards));
    }
    return row.index < 1 ? "index" : nullptr;
}

static bool readEnemy(std::string_view text, BossEnemyInfo& enemy) {
    int numbers[6] = {-1, 0, 0, 0, 0, 0}, count = 0;
    for (const std::string_view part : Parts(text, '_'))
        if (count++ < 6)
            numbers[count - 1] = intOf(part, -1);
    enemy = {ECtrlEnemyType(numbers[0]), numbers[1], numbers[2], numbers[3], float(numbers[4]), float(numbers[5])};
    return count == 6 && numbers[0] <= int(ECtrlEnemyType::Type_Bomb) && std::all_of(numbers, numbers + 6, [](int number) { return number >= 0; });
}
const char* BossStepConfig::ParseVO(BossStepConfig& row) {
    keepWithin(STEP_LIMITS, row, STEPS, row.nIndex);
    for (const std::string_view text : Parts(row.strEnemyAttribute, ','))
        if (BossEnemyInfo enemy; readEnemy(text, enemy))
            row.enemyAttribute.push_back(enemy);
        else
            logWarning("{}, {}: strEnemyAttribute has \"{}\"", STEPS, row.nIndex, text);
    return row.enemyAttribute.empty() ? "strEnemyAttribute" : nullptr;
}
void QuenthVO::describe(Description<QuenthVO>& d) {
    FIELDS(d, index, BossHP, LastBeatHP, PhysicalNeed, qteFailAttack, BossComAttack, ExpNeed, ExpRatBoss, ExpRatFreak, strAngryHP, ExpRewards);
}
void BossStepConfig::describe(Description<BossStepConfig>& d) { FIELDS(d, nIndex, bossLastHp, interval, maxEnemyCount, strEnemyAttribute); }
