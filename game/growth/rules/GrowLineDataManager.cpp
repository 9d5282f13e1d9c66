/*
 * Works out experience from the player's stars, the train level from the experience, and from that
 * which levels of the five values are open. A value is kept as an item: its count is the clicks
 * made at the present level, and its item level is one above the grow level. Clicks and upgrades
 * change these items; bonuses, prices and fight points are computed from them and the tables on
 * each call. Stored here are only the opened locks, which are saved and cached, and the train
 * level and fill that were shown last.
 */
#include "game/growth/rules/GrowLineDataManager.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "game/core/Counting.h"
#include "game/core/FileUtil.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/weapons/rules/Catalogue.h"
#include <algorithm>

// VALUES must equal the number of entries in GrowType, as it sizes the arrays and bounds the loops
// below.
static constexpr int TOP_TRAIN_LEVEL = 30, VALUES = 5, TEST_STARS = 50;
static constexpr const char *KEY_INITIALISED = "InitGrowValues", *ADDITIONS = "GrowData_AdditionConfigList", *DETAILS = "GrowData_DetailConfigList";
static constexpr int WEIGHTS[VALUES] = {100, 200, 300, 400, 450};  // in the fight points
// In the order of GrowType, not of the struct: there the coin field stands before the one for item
// time.
static constexpr int GrowData_AdditionConfig::* DETAIL_OF[VALUES] = {
    &GrowData_AdditionConfig::scoreAddConfigId,  &GrowData_AdditionConfig::itemtimeAddConfigId, &GrowData_AdditionConfig::coinAddConfigId,
    &GrowData_AdditionConfig::attackAddConfigId, &GrowData_AdditionConfig::critAddConfigId,
};
template <class T> static const std::vector<T> NONE;

struct GrowLineDataManager::Inner {
    enum Lock : char { Unknown, Closed, Open };
    Table<GrowData_AdditionConfig> additions{ADDITIONS, NONE<GrowData_AdditionConfig>};
    Table<GrowData_DetailConfig> details{DETAILS, NONE<GrowData_DetailConfig>, &GrowData_DetailConfig::id, &GrowData_DetailConfig::mend};
    Table<GrowData_LevelExpVO> levels{"GrowData_LevelExpConfig", NONE<GrowData_LevelExpVO>, &GrowData_LevelExpVO::Level, &GrowData_LevelExpVO::mend};
    Table<GrowData_PassedLevelExpVO> passed{"GrowData_PassedlevelExpConfig", NONE<GrowData_PassedLevelExpVO>, &GrowData_PassedLevelExpVO::PassLevel,
                                            &GrowData_PassedLevelExpVO::mend};
    Catalogue<GrowData_LevelExpVO> DicLevelExpVO;  // both catalogues keep the rows as they were at their first use
    Catalogue<GrowData_PassedLevelExpVO> DicPassedLevelExpVO;
    // Unknown is zero, so the empty braces mark each cell as not read yet. The extra column is for
    // the top level itself.
    Lock locks[VALUES][TRAIN_ITEM_SIZE + 1] = {};  // as they are saved
    // -1 in these two means that nothing has been recorded yet, and the getters then answer with
    // the present state.
    int prevLevel = -1;
    float prevRation = -1;

    Inner() {
        for (AnyTable* table : std::initializer_list<AnyTable*>{&additions, &details, &levels, &passed})
            table->needsRows = true;
    }
    // Copies the rows at the first call that finds some. While the table is empty nothing is kept,
    // so the next call tries again.
    template <class T> static const Catalogue<T>& keep(Catalogue<T>& kept, const Table<T>& table, int T::* key) {
        if (kept.rows().empty())
            kept.take(std::vector(table.rows()), key);
        return kept;
    }
    const Catalogue<GrowData_LevelExpVO>& trainLevels() { return keep(DicLevelExpVO, levels, &GrowData_LevelExpVO::Level); }
    const Catalogue<GrowData_PassedLevelExpVO>& passedLevels() { return keep(DicPassedLevelExpVO, passed, &GrowData_PassedLevelExpVO::PassLevel); }

    // Needs rows in rising order of NeedExp. If levels 1, 2 and 3 need 0, 100 and 250, then 100
    // gives level 2 at once, while 180 stops at the row of level 3 and gives the one before, 2.
    // With no rows the level is 1.
    int trainLevelAt(int experience) {
        for (const GrowData_LevelExpVO& row : trainLevels().rows()) {
            if (experience <= row.NeedExp)
                return experience == row.NeedExp ? row.Level : row.Level - 1;
            if (row.Level >= TOP_TRAIN_LEVEL)
                return TOP_TRAIN_LEVEL;
        }
        return 1;
    }
};

// The tables must exist before the values are set up, and InitGrowValues runs each time but does
// its work only once per save.
GrowLineDataManager::GrowLineDataManager() : inner(new Inner) { InitGrowValues(); }
GrowLineDataManager::~GrowLineDataManager() { delete inner; }

// --- Experience and the train level ---

// The stars count as if they were won level by level, three in each. Beyond the table each level is like its last one.
int GrowLineDataManager::GetExpNumByGameStarNum(int stars) const {
    // 7 stars are 2 full levels and 1 star more: StarAllExp of levels 1 and 2, then Star1Exp of
    // level 3. A negative number counts as 0.
    const int full = std::max(stars, 0) / 3, rest = std::max(stars, 0) % 3;
    Row<GrowData_PassedLevelExpVO> last;
    long long sum = 0;
    int level = 1;
    // The rows are looked up by number from 1 upwards, so a gap in the numbers ends the walk just
    // as the end of the table does.
    for (Row<GrowData_PassedLevelExpVO> row = inner->passedLevels().find(level); row; row = inner->passedLevels().find(++level)) {
        last = row;
        if (level > full)
            break;
        sum += row->StarAllExp;
    }
    if (!last)
        return 0;
    // With only 2 rows, 13 stars make 4 full levels and 1 star. The loop leaves level at 3, so row
    // 2 is counted 4 - 3 + 1 = 2 times more and also supplies the last star. A second loose star
    // adds Star2Exp on top of Star1Exp.
    sum += (long long)std::max(full - level + 1, 0) * last->StarAllExp;
    return withinInt(sum + (rest > 0 ? last->Star1Exp : 0) + (rest > 1 ? last->Star2Exp : 0));
}
int GrowLineDataManager::GetRmbStarNum() const { return ItemManager::instance->count(RmbStarItemId); }
int GrowLineDataManager::GetStarNum() const { return sumWithin(ModelLevel_Interface::GetGameStars(), GetRmbStarNum()); }
void GrowLineDataManager::TestAddStar() { ModelLevel_Interface::AddStars(TEST_STARS); }
void GrowLineDataManager::CreateGrowLineConfigXml() {
    FileUtil::writeConfigToFile(ADDITIONS, std::vector<GrowData_AdditionConfig>(1), false);
    FileUtil::writeConfigToFile(DETAILS, std::vector<GrowData_DetailConfig>(1), false);
}
// Multiplied as long long, since the product of two ints could overflow before withinInt sees it.
int GrowLineDataManager::GetExpNumByBoughtStarNum(int stars) { return withinInt((long long)stars * nBoughtExpPerStar); }
int GrowLineDataManager::GetExpNumAll() const {
    return sumWithin(GetExpNumByGameStarNum(ModelLevel_Interface::GetGameStars()), GetExpNumByBoughtStarNum(GetRmbStarNum()));
}
int GrowLineDataManager::GetTrainLevel() const { return inner->trainLevelAt(GetExpNumAll()); }
int GrowLineDataManager::GetTrainLevelByStarNum(int gameStar, int rmbStar) const {
    return inner->trainLevelAt(sumWithin(GetExpNumByGameStarNum(gameStar), GetExpNumByBoughtStarNum(rmbStar)));
}
// The part of the total that lies within this level's bar: 180 in all with a bar that begins at
// 100 gives 80. It uses the present total, so it makes sense for the present level only.
int GrowLineDataManager::GetExpNumByLevel(int trainLevel) const {
    const Row<GrowData_LevelExpVO> row = inner->trainLevels().find(trainLevel);
    return row ? GetExpNumAll() - row->LastExp : 0;
}
int GrowLineDataManager::GetExpMaxByLevel(int trainLevel) const {
    const Row<GrowData_LevelExpVO> row = inner->trainLevels().find(trainLevel);
    // 1 for an unknown level: callers divide by this, and together with the 0 from
    // GetExpNumByLevel the share becomes 0.
    return row ? row->CurrExp : 1;
}

// --- What was shown ---

static float shareOfBar(const GrowLineDataManager& line) {
    const int level = line.GetTrainLevel();
    return float(line.GetExpNumByLevel(level)) / float(line.GetExpMaxByLevel(level));
}
float GrowLineDataManager::GetPrevExpRation() const { return inner->prevRation == -1 ? shareOfBar(*this) : inner->prevRation; }
void GrowLineDataManager::setPrevExpRation() { inner->prevRation = shareOfBar(*this); }
int GrowLineDataManager::GetTrainLevelPrev() const { return inner->prevLevel == -1 ? GetTrainLevel() : inner->prevLevel; }
void GrowLineDataManager::SetTrainLevelPrev() { inner->prevLevel = GetTrainLevel(); }

// --- The values ---

static bool exists(GrowType type) { return unsigned(type) < VALUES; }
static int itemOf(GrowType type) { return exists(type) ? GrowLineDataManager::GrowValueIdList[int(type)] : 0; }
static int clicksOf(GrowType type) { return ItemManager::instance->count(itemOf(type)); }
// Item level 1 is grow level 0. The clamp also holds an item level of 0 at grow level 0.
int GrowLineDataManager::GetGrowLevel(GrowType type) const { return std::clamp(ItemManager::instance->level(itemOf(type)) - 1, 0, TRAIN_ITEM_SIZE); }

// Rows are chosen by their position and not by their level field, so their order in the table
// matters. A level past the end uses the last row; an empty table or an unknown type gives id 0.
int GrowLineDataManager::GetDetailConfigId(GrowType type, int level) const {
    const std::vector<GrowData_AdditionConfig>& rows = inner->additions.rows();
    return rows.empty() || !exists(type) ? 0 : rows[std::size_t(std::clamp(level, 0, int(rows.size()) - 1))].*DETAIL_OF[int(type)];
}
Row<GrowData_DetailConfig> GrowLineDataManager::GetGrowData_DetailConfig(GrowType type, int level) const {
    return inner->details.row(GetDetailConfigId(type, level));
}

static std::string lockKey(GrowType type, int level) { return textOf("GrowValues_{}_{}", int(type), level); }
// Writes a closed lock only where no key exists, so locks that are already open survive. The flag
// is saved last: if the work is cut short, it runs again at the next start.
void GrowLineDataManager::InitGrowValues() {
    if (PlayerUtils::GetInt(KEY_INITIALISED) != 0)
        return;
    for (int type = 0; type < VALUES; ++type)
        for (int level = 0; level < TRAIN_ITEM_SIZE; ++level)
            if (const std::string key = lockKey(GrowType(type), level); !PlayerUtils::HasKey(key))
                PlayerUtils::Save(key, 0);
    PlayerUtils::Save(KEY_INITIALISED, 1);
    logInfo("成长线数值初次设定完毕！");
}
// Open if it was saved as open, or if the present train level is enough. Because the saved lock
// counts by itself, a level once opened stays open even if the table later asks for more.
bool GrowLineDataManager::canGrow(GrowType type, int level) const {
    if (!exists(type))
        return false;
    level = std::clamp(level, 0, TRAIN_ITEM_SIZE);
    Inner::Lock& lock = inner->locks[int(type)][level];
    if (lock == Inner::Unknown)
        lock = PlayerUtils::GetInt(lockKey(type, level)) ? Inner::Open : Inner::Closed;
    const Row<GrowData_DetailConfig> detail = GetGrowData_DetailConfig(type, level);
    return lock == Inner::Open || (detail && GetTrainLevel() >= detail->UnLockStarNum);
}
// More than a question: the first time a level is found open, this saves it as such. It can be
// const because inner is a pointer and what it points to may still change.
bool GrowLineDataManager::IsLockedGrowValue(GrowType type, int level) const {
    if (!canGrow(type, level))
        return true;
    level = std::clamp(level, 0, TRAIN_ITEM_SIZE);
    if (inner->locks[int(type)][level] != Inner::Open)
        UnLockGrowValue(type, level);
    return false;
}
void GrowLineDataManager::UnLockGrowValue(GrowType type, int level) const {
    if (!exists(type))
        return;
    PlayerUtils::Save(lockKey(type, level), 1);
    inner->locks[int(type)][std::clamp(level, 0, TRAIN_ITEM_SIZE)] = Inner::Open;
}

// The count belongs to one level, so it is emptied before the item level rises; otherwise old
// clicks would count towards the next one.
static void raise(GrowType type) {
    if (clicksOf(type) > 0)
        ItemManager::instance->UseItem(itemOf(type), clicksOf(type));
    ItemManager::instance->UpgradeItem(itemOf(type), 1);
}
void GrowLineDataManager::UpgradeGrowValue(GrowType type, int level, int clicks) {
    const Row<GrowData_DetailConfig> detail = GetGrowData_DetailConfig(type, level);
    if (!detail || GetGrowLevel(type) >= TRAIN_ITEM_SIZE)
        return;
    // With 9 of 10 clicks made, a click that counts twice reaches 11 and raises the level. The
    // extra one isn't carried over, because raise empties the count. No coins are taken here; that
    // is left to the caller.
    if (sumWithin(clicksOf(type), clicks) < detail->NeedUpgradeTime)
        ItemManager::instance->AddItem(itemOf(type), clicks);
    else
        raise(type);
}

// The full price of what DoOneKeyUpgradeGrowValues would raise, with no discount taken off. 4 of
// 10 clicks made at 50 coins leave 300; if the next level needs 12 at 60, it adds 720, and a
// locked level after that ends the sum at 1020.
int GrowLineDataManager::GetOneKeyUpgradeNeedCoinAll() const {
    long long coins = 0;
    for (int i = 0; i < VALUES; ++i) {
        const GrowType type = GrowType(i);
        int clicks = clicksOf(type);
        for (int level = GetGrowLevel(type); level < TRAIN_ITEM_SIZE && !IsLockedGrowValue(type, level); ++level) {
            // By the limits of the table one level may cost 1,000 times 1,000,000 coins. A few
            // such levels exceed an int, hence the long long.
            if (const Row<GrowData_DetailConfig> detail = GetGrowData_DetailConfig(type, level))
                coins += (long long)detail->coinCostNum * std::max(detail->NeedUpgradeTime - clicks, 0);
            // Only the first level has clicks already made; the later ones are paid for in full.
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
        // Must stop under the same condition as the price above, or the player would get more or
        // less than was paid for. The levels returned are those from before, by GrowType, so that
        // the bars can start there.
        for (int level = before.back(); level < TRAIN_ITEM_SIZE && !IsLockedGrowValue(type, level); ++level)
            raise(type);
    }
    return before;
}

// --- What they are worth ---

int GrowLineDataManager::GetFightPointRate(GrowType type) { return exists(type) ? WEIGHTS[int(type)] : 0; }
int GrowLineDataManager::GetFightPoint() const {
    long long points = 0;
    for (int i = 0; i < VALUES; ++i) {
        const GrowType type = GrowType(i);
        const int level = GetGrowLevel(type);
        // Only a value that was never opened counts for nothing. Further up, the lock concerns the
        // next step, and what has been reached keeps its worth.
        if (level == 0 && IsLockedGrowValue(type, 0))
            continue;
        const Row<GrowData_DetailConfig> detail = GetGrowData_DetailConfig(type, level);
        // Coin at level 2 with 3 of 12 clicks gives 300 * 3 = 900, and the line below adds a
        // quarter of the weight, 75. An open value at level 0 is thus worth its weight once.
        points += (long long)GetFightPointRate(type) * (level + 1);
        if (detail)
            points += int(float(clicksOf(type)) / float(detail->NeedUpgradeTime) * float(GetFightPointRate(type)));
    }
    return withinInt(points);
}
static int bonusOf(const GrowLineDataManager& line, GrowType type) {
    const int level = line.GetGrowLevel(type);
    const Row<GrowData_DetailConfig> detail = line.GetGrowData_DetailConfig(type, level);
    // Level 0 has a bonus of its own, which counts once the value is open. Without a detail row
    // there is none.
    return !detail || (level == 0 && line.IsLockedGrowValue(type, 0)) ? 0 : detail->AddValue;
}
// The table holds whole percents, so 6 becomes 0.06. Attack further down is in points and isn't
// divided.
float GrowLineDataManager::GetScoreAddRate() const { return float(bonusOf(*this, GrowType::Score)) / 100; }
float GrowLineDataManager::GetItemTimeAddRate() const { return float(bonusOf(*this, GrowType::ItemTime)) / 100; }
float GrowLineDataManager::GetCoinAddRate() const { return float(bonusOf(*this, GrowType::Coin)) / 100; }
int GrowLineDataManager::GetAttackAddValue() const { return bonusOf(*this, GrowType::Attack); }
