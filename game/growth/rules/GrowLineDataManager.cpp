#include "game/growth/rules/GrowLineDataManager.h"
#include "engine/base/Text.h"
#include "game/core/Counting.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include <algorithm>

static constexpr int TOP_TRAIN_LEVEL = 30, VALUES = 5;
static constexpr int WEIGHTS[VALUES] = {100, 200, 300, 400, 450};  // in the fight points
static constexpr int GrowData_AdditionConfig::*DETAIL_OF[VALUES] = {
    &GrowData_AdditionConfig::scoreAddConfigId,  &GrowData_AdditionConfig::itemtimeAddConfigId, &GrowData_AdditionConfig::coinAddConfigId,
    &GrowData_AdditionConfig::attackAddConfigId, &GrowData_AdditionConfig::critAddConfigId,
};
template <class T> static const std::vector<T> NONE;

struct GrowLineDataManager::Inner {
    enum Lock : char { Unknown, Closed, Open };
    Table<GrowData_AdditionConfig> additions{"GrowData_AdditionConfigList", NONE<GrowData_AdditionConfig>};
    Table<GrowData_DetailConfig> details{"GrowData_DetailConfigList", NONE<GrowData_DetailConfig>, &GrowData_DetailConfig::id,
                                         &GrowData_DetailConfig::mend};
    Table<GrowData_LevelExpVO> levels{"GrowData_LevelExpConfig", NONE<GrowData_LevelExpVO>, &GrowData_LevelExpVO::Level, &GrowData_LevelExpVO::mend};
    Table<GrowData_PassedLevelExpVO> passed{"GrowData_PassedlevelExpConfig", NONE<GrowData_PassedLevelExpVO>, &GrowData_PassedLevelExpVO::PassLevel,
                                            &GrowData_PassedLevelExpVO::mend};
    Lock locks[VALUES][TRAIN_ITEM_SIZE + 1] = {};  // as they are saved
    int prevLevel = -1;
    float prevRation = -1;

    Inner() {
        for (AnyTable* table : std::initializer_list<AnyTable*>{&additions, &details, &levels, &passed})
            table->needsRows = true;
    }
    int trainLevelAt(int experience) const {
        for (const GrowData_LevelExpVO& row : levels.rows()) {
            if (experience <= row.NeedExp)
                return experience == row.NeedExp ? row.Level : row.Level - 1;
            if (row.Level >= TOP_TRAIN_LEVEL)
                return TOP_TRAIN_LEVEL;
        }
        return 1;
    }
};

GrowLineDataManager::GrowLineDataManager() : inner(new Inner) {}
GrowLineDataManager::~GrowLineDataManager() { delete inner; }

// Experience and the train level

// The stars count as if they were won level by level, three in each. Beyond the table each level is like its last one.
int GrowLineDataManager::GetExpNumByGameStarNum(int stars) const {
    const int full = std::max(stars, 0) / 3, rest = std::max(stars, 0) % 3;
    Row<GrowData_PassedLevelExpVO> last;
    long long sum = 0;
    int level = 1;
    for (Row<GrowData_PassedLevelExpVO> row = inner->passed.row(level); row; row = inner->passed.row(++level)) {
        last = row;
        if (level > full)
            break;
        sum += row->StarAllExp;
    }
    if (!last)
        return 0;
    sum += (long long)std::max(full - level + 1, 0) * last->StarAllExp;
    return withinInt(sum + (rest > 0 ? last->Star1Exp : 0) + (rest > 1 ? last->Star2Exp : 0));
}
int GrowLineDataManager::GetRmbStarNum() const { return ItemManager::instance->count(RmbStarItemId); }
static int ofBoughtStars(int stars) { return withinInt((long long)stars * GrowLineDataManager::nBoughtExpPerStar); }
int GrowLineDataManager::GetExpNumAll() const {
    return sumWithin(GetExpNumByGameStarNum(ModelLevel_Interface::GetGameStars()), ofBoughtStars(GetRmbStarNum()));
}
int GrowLineDataManager::GetTrainLevel() const { return inner->trainLevelAt(GetExpNumAll()); }
int GrowLineDataManager::GetTrainLevelByStarNum(int gameStar, int rmbStar) const {
    return inner->trainLevelAt(sumWithin(GetExpNumByGameStarNum(gameStar), ofBoughtStars(rmbStar)));
}
int GrowLineDataManager::GetExpNumByLevel(int trainLevel) const {
    const Row<GrowData_LevelExpVO> row = inner->levels.row(trainLevel);
    return row ? GetExpNumAll() - row->LastExp : 0;
}
int GrowLineDataManager::GetExpMaxByLevel(int trainLevel) const {
    const Row<GrowData_LevelExpVO> row = inner->levels.row(trainLevel);
    return row ? row->CurrExp : 1;
}

// What was shown

static float shareOfBar(const GrowLineDataManager& line) {
    const int level = line.GetTrainLevel();
    return float(line.GetExpNumByLevel(level)) / float(line.GetExpMaxByLevel(level));
}
float GrowLineDataManager::GetPrevExpRation() const { return inner->prevRation == -1 ? shareOfBar(*this) : inner->prevRation; }
void GrowLineDataManager::setPrevExpRation() { inner->prevRation = shareOfBar(*this); }
int GrowLineDataManager::GetTrainLevelPrev() const { return inner->prevLevel == -1 ? GetTrainLevel() : inner->prevLevel; }
void GrowLineDataManager::SetTrainLevelPrev() { inner->prevLevel = GetTrainLevel(); }

// The values

static int itemOf(GrowType type) { return GrowLineDataManager::GrowValueIdList[int(type)]; }
static int clicksOf(GrowType type) { return ItemManager::instance->count(itemOf(type)); }
int GrowLineDataManager::GetGrowLevel(GrowType type) const { return std::clamp(ItemManager::instance->level(itemOf(type)) - 1, 0, TRAIN_ITEM_SIZE); }

Row<GrowData_DetailConfig> GrowLineDataManager::GetGrowData_DetailConfig(GrowType type, int level) const {
    const std::vector<GrowData_AdditionConfig>& rows = inner->additions.rows();
    if (rows.empty())
        return {};
    return inner->details.row(rows[std::size_t(std::clamp(level, 0, int(rows.size()) - 1))].*DETAIL_OF[int(type)]);
}

static std::string lockKey(GrowType type, int level) { return textOf("GrowValues_{}_{}", int(type), level); }
bool GrowLineDataManager::IsLockedGrowValue(GrowType type, int level) const {
    level = std::clamp(level, 0, TRAIN_ITEM_SIZE);
    Inner::Lock& lock = inner->locks[int(type)][level];
    if (lock == Inner::Unknown)
        lock = PlayerUtils::GetInt(lockKey(type, level)) ? Inner::Open : Inner::Closed;
    if (lock == Inner::Open)
        return false;
    const Row<GrowData_DetailConfig> detail = GetGrowData_DetailConfig(type, level);
    if (!detail || GetTrainLevel() < detail->UnLockStarNum)
        return true;
    UnLockGrowValue(type, level);
    return false;
}
void GrowLineDataManager::UnLockGrowValue(GrowType type, int level) const {
    PlayerUtils::Save(lockKey(type, level), 1);
    inner->locks[int(type)][std::clamp(level, 0, TRAIN_ITEM_SIZE)] = Inner::Open;
}

static void raise(GrowType type, int toLevel) {
    if (clicksOf(type) > 0)
        ItemManager::instance->UseItem(itemOf(type), clicksOf(type));
    ItemManager::instance->UpgradeItemTo(itemOf(type), toLevel + 1);
}
void GrowLineDataManager::UpgradeGrowValue(GrowType type, int level, int clicks) {
    const Row<GrowData_DetailConfig> detail = GetGrowData_DetailConfig(type, level);
    if (!detail || level >= TRAIN_ITEM_SIZE)
        return;
    if (sumWithin(clicksOf(type), clicks) < detail->NeedUpgradeTime)
        ItemManager::instance->AddItem(itemOf(type), clicks);
    else
        raise(type, level + 1);
}

int GrowLineDataManager::GetOneKeyUpgradeNeedCoinAll() const {
    long long coins = 0;
    for (int i = 0; i < VALUES; ++i) {
        const GrowType type = GrowType(i);
        int clicks = clicksOf(type);
        for (int level = GetGrowLevel(type); level < TRAIN_ITEM_SIZE && !IsLockedGrowValue(type, level); ++level) {
            if (const Row<GrowData_DetailConfig> detail = GetGrowData_DetailConfig(type, level))
                coins += (long long)detail->coinCostNum * std::max(detail->NeedUpgradeTime - clicks, 0);
            clicks = 0;
        }
    }
    return withinInt(coins);
}
std::vector<int> GrowLineDataManager::DoOneKeyUpgradeGrowValues() {
    std::vector<int> before;
    for (int i = 0; i < VALUES; ++i) {
        const GrowType type = GrowType(i);
        before.push_back(GetGrowLevel(type));
        for (int level = before.back(); level < TRAIN_ITEM_SIZE && !IsLockedGrowValue(type, level); ++level)
            raise(type, level + 1);
    }
    return before;
}

// What they are worth

int GrowLineDataManager::GetFightPoint() const {
    long long points = 0;
    for (int i = 0; i < VALUES; ++i) {
        const GrowType type = GrowType(i);
        const int level = GetGrowLevel(type);
        if (level == 0 && IsLockedGrowValue(type, 0))
            continue;
        const Row<GrowData_DetailConfig> detail = GetGrowData_DetailConfig(type, level);
        points += (long long)WEIGHTS[i] * (level + 1);
        if (detail)
            points += int(float(clicksOf(type)) / float(detail->NeedUpgradeTime) * float(WEIGHTS[i]));
    }
    return withinInt(points);
}
static int bonusOf(const GrowLineDataManager& line, GrowType type) {
    const int level = line.GetGrowLevel(type);
    const Row<GrowData_DetailConfig> detail = line.GetGrowData_DetailConfig(type, level);
    return !detail || (level == 0 && line.IsLockedGrowValue(type, 0)) ? 0 : detail->AddValue;
}
float GrowLineDataManager::GetScoreAddRate() const { return float(bonusOf(*this, GrowType::Score)) / 100; }
float GrowLineDataManager::GetItemTimeAddRate() const { return float(bonusOf(*this, GrowType::ItemTime)) / 100; }
float GrowLineDataManager::GetCoinAddRate() const { return float(bonusOf(*this, GrowType::Coin)) / 100; }
int GrowLineDataManager::GetAttackAddValue() const { return bonusOf(*this, GrowType::Attack); }
