#pragma once
#include "engine/data/Table.h"
#include "game/level_map/rules/BigLevelData.h"
#include "game/level_map/rules/DropItem.h"
#include "game/level_map/rules/LevelConditions.h"
#include "game/level_map/rules/LevelGiftInfo.h"
#include "game/level_map/rules/LevelMission.h"
#include "game/level_map/rules/LittleLevelData.h"
#include "game/level_map/rules/ModelLevel_SpecialData.h"

// All levels, chapters, missions and rewards of the map, reached as ModelLevel_ReadDatas::Alldata.
//
//     const Row<LittleLevelData> level = ModelLevel_ReadDatas::Alldata->GetLittleLevelData(LevelId(3));
//     if (level && level->LevelStatue() == LockState::Open) …
//     ModelLevel_ReadDatas::Alldata->MissionList.row(level->unDoneMissionIds[0])->Mission_Desc
//
// Each question costs a look-up. Keep ids of missions, conditions, drops and gifts, never rows: a newer
// table replaces them. What a level names may be missing in another table; then `row` gives none.
class DatasClass : TableListener {
public:
    DatasClass();
    ~DatasClass();
    void Initialize();  // reads everything

    Table<LevelMission> MissionList;
    Table<LevelConditions> conditions;
    Table<DropItem> DropLists;
    Table<ModelLevel_SpecialData> levelSpecialData;

    Row<BigLevelData> GetBigLevelData(int chapter) const;
    Row<LittleLevelData> GetLittleLevelData(LevelId level) const;
    Row<LevelGiftInfo> GetGiftInfo(int gift) const;
    const std::vector<const LittleLevelData*>& littleDatas() const;  // in the table's order
    bool HasBigLevel() const;
    std::vector<int> chapters(int type = BigLevelData::TYPE_NORMAL) const;

    int lastLevelIndex() const;                    // the furthest level reached, at least 1
    int GetNowChapter() const;                     // the chapter of that level
    int GetChapterLevelNumber(int chapter) const;  // its levels
    int FirstLevelInChapter(int chapter) const;    // 0: it has none
    int AlreadyCompleteLevel() const;              // levels that can be played or were won
    int getLevelLength() const;                    // levels of the map
    // Of a chapter, those that a list shows (all that can be played, and three more), and the others.
    std::vector<LevelId> levelsShown(int chapter) const;
    std::vector<LevelId> levelsHeldBack(int chapter) const;

    std::vector<DropItem> drops(const std::vector<int>& ids) const;  // without those the table lacks
private:
    friend class LittleLevelData;
    void reloaded(AnyTable& table) override;
    void readGifts();
    void readLittleLevels();
    void progressChanged() const;
    std::vector<LevelId> levelsOf(int chapter, bool shown) const;
    struct Inner;
    Inner* const inner;
};
