/*
 * Turns the raw tables into linked levels, chapters and gifts, and answers questions about the
 * player's progress from them. The constructor makes this object a listener of its seven tables; a
 * reload rebuilds what depends on that table, and chapters take the levels along. Rows enter
 * through the Add methods, which keep the look-up maps and the per-chapter counts in step.
 * Progress is counted lazily: progressChanged() voids the counts, and the next question makes them
 * anew.
 */
#include "game/level_map/rules/DatasClass.h"
#include "engine/base/Logging.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/Limits.h"
#include "game/level_map/rules/LevelCheck.h"
#include "game/level_map/rules/LittleConfigTmp.h"
#include "game/level_map/rules/ModelLevel_Game_UI_Connector.h"
#include <algorithm>
#include <unordered_map>
#include <utility>

// A list shows this many levels of a chapter that can't be played yet.
static constexpr int SHOWN_AHEAD = 3;

static constexpr int FULL_ENERGY = 100, STARS_OF_A_LEVEL = 3, MOST_CHAPTERS = 100, LARGEST_AMOUNT = 10'000'000;

// Each returns the field that makes a row unusable, or null. Unusable rows are left out. A row that refers to a missing
// one is kept, and checkLevels() reports it.

static const char* broken(const LevelMission& row) {
    return row.Mission_Index < 1 ? "Mission_Index" : row.Mission_Value < 0 || row.Mission_Value > LARGEST_AMOUNT ? "Mission_Value" : nullptr;
}
static const char* broken(const LevelConditions& row) { return row.Condition_Index < 1 ? "Condition_Index" : nullptr; }
static const char* broken(const DropItem& row) {
    // The answer depends on ItemManager, so the items have to be there before drops are checked.
    if (!ItemManager::instance->has(row.Item_ID))
        return "Item_ID";
    return row.Item_Index < 1 ? "Item_Index" : row.Item_num < 1 || row.Item_num > LARGEST_AMOUNT ? "Item_num" : nullptr;
}
static const char* broken(const BigLevelData& row) { return row.levelID < 1 || row.levelID > MOST_CHAPTERS ? "levelID" : nullptr; }
static const char* broken(const LittleConfigTmp& row) {
    static constexpr Limit<LittleConfigTmp> LIMITS[] = {
        {"levelcost", &LittleConfigTmp::levelcost, 0, FULL_ENERGY},
        {"bigLevelId", &LittleConfigTmp::bigLevelId, 0, MOST_CHAPTERS},
    };
    // Negative ids pass: such levels can be looked up, but stay out of the map's counts and
    // chapter lists.
    if (row.levelID == 0)
        return "levelID";
    // Level 5 may ask for at most 3 * 4 = 12 stars, level 1 for none. 1LL makes the product 64
    // bits wide, so a huge id can't overflow it.
    if (row.levelID > 0 && row.levelOpenCondition > STARS_OF_A_LEVEL * (row.levelID - 1LL))
        return "levelOpenCondition";  // more stars than all levels before it give
    if (row.levelID == 1 && row.bigLevelId != 1)
        return "bigLevelId";  // The map begins there.
    return firstOutside(LIMITS, row);
}
static const char* broken(const GiftConfigTmp& row) { return row.giftId < 1 ? "giftId" : nullptr; }
template <class T> static const std::vector<T> NONE;

struct DatasClass::Inner {
    struct Chapter {
        int first = 0, levels = 0;
    };
    Table<BigLevelData> chapters{"biglevel", NONE<BigLevelData>, &BigLevelData::levelID, &broken};
    Table<LittleConfigTmp> rows{"littleLevel", NONE<LittleConfigTmp>, &LittleConfigTmp::levelID, &broken};
    Table<GiftConfigTmp> giftRows{"GiftConfig", NONE<GiftConfigTmp>, &GiftConfigTmp::giftId, &broken};

    // An unordered_map doesn't move its elements when it grows, so the pointers in byId and levels
    // stay good. A level that a reload no longer brings stays here but is missing from byId.
    std::unordered_map<int, LittleLevelData> made;  // never erased, so that a level keeps its address
    std::unordered_map<int, const LittleLevelData*> byId;
    std::vector<const LittleLevelData*> levels;
    std::unordered_map<int, Chapter> ofChapter;
    std::vector<int> chapterOrder;
    int onMap = 0;

    int reached = 0, playable = 0;  // counted when first asked for after a change
    bool counted = false;
    void count();
};

DatasClass::DatasClass()
    : MissionList("MissionConfig", NONE<LevelMission>, &LevelMission::Mission_Index, &broken),
      conditions("LevelConditionConfig", NONE<LevelConditions>, &LevelConditions::Condition_Index, &broken),
      DropLists("DropConfig", NONE<DropItem>, &DropItem::Item_Index, &broken),
      levelSpecialData("ModelLevelSepcialData", NONE<ModelLevel_SpecialData>, &ModelLevel_SpecialData::levelId), inner(new Inner) {
    for (AnyTable* table :
         std::initializer_list<AnyTable*>{&MissionList, &conditions, &DropLists, &levelSpecialData, &inner->chapters, &inner->rows, &inner->giftRows})
        table->listeners.push_back(this);
    levelSpecialData.mayShrink = true;  // no other table refers to it
    inner->chapters.needsRows = inner->rows.needsRows = MissionList.needsRows = true;
}
DatasClass::~DatasClass() { delete inner; }

void DatasClass::reloaded(AnyTable& table) {
    // Drops count here because a gift's page is judged by what the gift brings. Missions,
    // conditions and special data have nothing built from them and go straight to the check.
    if (&table == &inner->giftRows || &table == &DropLists)
        LoadGiftConfig();
    else if (&table == &inner->chapters)
        readBigLevels();
    else if (&table == &inner->rows)
        readLittleLevels();
    checkLevels(*this);
}
// The page of a hero or a weapon needs one to show.
static bool fitsItsPage(const LevelGiftInfo& gift, const std::vector<DropItem>& drops) {
    using Pages = ModelLevel_Game_UI_Connector;
    // Null means that the page makes no demand. Otherwise the first drop alone decides.
    const char* const kind = gift.pageId == Pages::HeroUpgradePage ? "role" : gift.pageId == Pages::WeaponPage ? "weapon" : nullptr;
    return !kind || (!drops.empty() && ItemManager::instance->isA(drops.front().Item_ID, kind));
}
void DatasClass::LoadGiftConfig() {
    giftInfos.clear();
    for (const GiftConfigTmp& row : inner->giftRows.rows()) {
        LevelGiftInfo gift(row);
        // Judged from the raw row each time: a gift made plain while its drops were missing gets
        // its page back when DropLists is reloaded.
        if (gift.type == LevelGiftInfo::TYPE_GO_PAGE && !fitsItsPage(gift, drops(gift.rewardIds))) {
            logWarning("GiftConfig, {}: pageType {} can't show what rewardIds brings; the gift leads to no page", gift.giftId, gift.pageId);
            gift.type = LevelGiftInfo::TYPE_NORMAL;
        }
        giftInfos.emplace(gift.giftId, std::move(gift));
    }
}
void DatasClass::readBigLevels() {
    bigDatas.clear();
    inner->chapterOrder.clear();
    for (const BigLevelData& chapter : inner->chapters.rows())
        AddBigLevelData(chapter);
    readLittleLevels();
}
void DatasClass::readLittleLevels() {
    // Without this, ids from the last load would still count as held and AddLittleLevelData would
    // refuse their new rows.
    clearLevels();
    for (const LittleConfigTmp& row : inner->rows.rows()) {
        LittleLevelData level;
        level.parse(row, false);
        AddLittleLevelData(level);
    }
    // Gives a player whose first level is still closed a place to begin; done before the event, so
    // listeners find it open.
    if (const Row<LittleLevelData> first = GetLittleLevelData(LevelId(1)); first && first->LevelStatue() == LockState::Close)
        first->SaveState(LockState::Open);
    GameEventDispatcher::dispatcherEvent(GameLevelDataLoadEndEvent());
}

// Leaves made alone, so that pointers handed out earlier stay valid.
void DatasClass::clearLevels() {
    inner->byId.clear();
    inner->levels.clear();
    inner->ofChapter.clear();
    inner->onMap = 0;
    progressChanged();
}
void DatasClass::Clear() {
    clearLevels();
    bigDatas.clear();
    inner->chapterOrder.clear();
    giftInfos.clear();
    dicActivityLevelVO.clear();
}

// Both containers change together: bigLevelShowDatas looks up each id of chapterOrder with at(),
// which throws for one that bigDatas lacks.
bool DatasClass::AddBigLevelData(const BigLevelData& chapter) {
    const bool added = bigDatas.emplace(chapter.levelID, chapter).second;
    if (added)
        inner->chapterOrder.push_back(chapter.levelID);
    return added;
}
bool DatasClass::AddActivityLevelData(const LittleLevelData& level) { return dicActivityLevelVO.emplace(level.id, level).second; }
bool DatasClass::AddLittleLevelData(const LittleLevelData& level) {
    if (inner->byId.contains(level.id))
        return false;
    // Assigning into an entry that an earlier load made keeps its address, so holders of the old
    // pointer see the new values.
    LittleLevelData& kept = inner->made[level.id] = level;
    inner->byId[level.id] = &kept;
    inner->levels.push_back(&kept);
    progressChanged();
    if (level.id >= 1) {
        ++inner->onMap;
        Inner::Chapter& chapter = inner->ofChapter[level.bigLevelId];
        // The first level in the table's order, not the lowest id: rows 4, 5 and 6 of a chapter
        // give first 4 and levels 3.
        if (++chapter.levels == 1)
            chapter.first = level.id;
    }
    return true;
}
// Needs the levels to be in place: before they are read, ofChapter is empty and all chapters would
// go.
void DatasClass::checkData() {
    std::erase_if(bigDatas, [&](const auto& chapter) { return !inner->ofChapter.contains(chapter.first); });
    std::erase_if(inner->chapterOrder, [&](int id) { return !bigDatas.contains(id); });
}

// --- Look-ups ---

Row<BigLevelData> DatasClass::GetBigLevelData(int chapter) const {
    const auto found = bigDatas.find(chapter);
    return found == bigDatas.end() ? nullptr : &found->second;
}
Row<LittleLevelData> DatasClass::GetLittleLevelData(LevelId level) const {
    const auto found = inner->byId.find(level.value);
    return found == inner->byId.end() ? nullptr : found->second;
}
Row<LevelGiftInfo> DatasClass::GetGiftInfo(int gift) const {
    const auto found = giftInfos.find(gift);
    return found == giftInfos.end() ? nullptr : &found->second;
}
const std::vector<const LittleLevelData*>& DatasClass::littleDatas() const { return inner->levels; }
bool DatasClass::HasBigLevel() const { return !bigDatas.empty(); }
std::vector<int> DatasClass::bigLevelShowDatas(int type) const {
    // chapterOrder keeps the table's order; bigDatas would give the order of ids.
    std::vector<int> ids = inner->chapterOrder;
    std::erase_if(ids, [&](int id) { return bigDatas.at(id).type != type; });
    return ids;
}
std::vector<DropItem> DatasClass::drops(const std::vector<int>& ids) const {
    std::vector<DropItem> found;
    // Order and repeated ids carry over to the result.
    for (const int id : ids)
        if (const Row<DropItem> drop = DropLists.row(id))
            found.push_back(*drop);
    return found;
}
Row<LevelMission> DatasClass::firstMission(const Row<LittleLevelData>& level) const {
    return level && !level->unDoneMissionIds.empty() ? MissionList.row(level->unDoneMissionIds.front()) : nullptr;
}

// --- How far the player is ---

void DatasClass::progressChanged() const { inner->counted = false; }
void DatasClass::Inner::count() {
    // exchange sets the flag and returns its old value, so the work is done once until
    // progressChanged() clears it.
    if (std::exchange(counted, true))
        return;
    const auto among = [&](LockState least) {
        return int(std::count_if(levels.begin(), levels.end(),
                                 [=](const LittleLevelData* level) { return level->id >= 1 && level->LevelStatue() >= least; }));
    };
    // Three levels at Lock or above, two of them at Open or above, give 3 and 2. GetNowChapter
    // uses the first count as a level id, which holds as long as ids run from 1 without a gap and
    // levels are reached in order.
    reached = std::max(among(LockState::Lock), 1);
    playable = among(LockState::Open);
}
int DatasClass::lastLevelIndex() const {
    inner->count();
    return inner->reached;
}
int DatasClass::AlreadyCompleteLevel() const {
    inner->count();
    return inner->playable;
}
int DatasClass::getLevelLength() const { return inner->onMap; }
int DatasClass::GetNowChapter() const {
    const Row<LittleLevelData> last = GetLittleLevelData(LevelId(lastLevelIndex()));
    // An empty map has no such level, and chapter 1 stands in.
    return last ? last->bigLevelId : 1;
}
int DatasClass::GetChapterLevelNumber(int chapter) const {
    const auto found = inner->ofChapter.find(chapter);
    return found == inner->ofChapter.end() ? 0 : found->second.levels;
}
int DatasClass::FirstLevelInChapter(int chapter) const {
    const auto found = inner->ofChapter.find(chapter);
    return found == inner->ofChapter.end() ? 0 : found->second.first;
}

// One walk serves both lists, so each map level of the chapter falls into exactly one of them, in
// the table's order.
std::vector<LevelId> DatasClass::levelsOf(int chapter, bool shown) const {
    std::vector<LevelId> ids;
    int ahead = 0;
    // ahead rises only for levels of this chapter that can't be played, as || skips the increment
    // for the others. With 1 to 4 playable and 5 to 9 not, 1 to 7 are shown and 8 and 9 hidden.
    for (const LittleLevelData* level : inner->levels)
        if (level->id >= 1 && level->bigLevelId == chapter && (level->LevelStatue() >= LockState::Open || ++ahead <= SHOWN_AHEAD) == shown)
            ids.push_back(LevelId(level->id));
    return ids;
}
std::vector<LevelId> DatasClass::littleLevelShowDatas(int chapter) const { return levelsOf(chapter, true); }
std::vector<LevelId> DatasClass::littleLevelHideDatas(int chapter) const { return levelsOf(chapter, false); }
