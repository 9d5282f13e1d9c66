#pragma once
#include "engine/data/Table.h"
#include "game/level_map/rules/BigLevelData.h"
#include "game/level_map/rules/DropItem.h"
#include "game/level_map/rules/LevelConditions.h"
#include "game/level_map/rules/LevelGiftInfo.h"
#include "game/level_map/rules/LevelMission.h"
#include "game/level_map/rules/LittleLevelData.h"
#include "game/level_map/rules/ModelLevel_SpecialData.h"
#include <map>

// All levels, chapters, missions and rewards of the map, reached as ModelLevel_ReadDatas::Alldata.
//
//     const Row<LittleLevelData> level = ModelLevel_ReadDatas::Alldata->GetLittleLevelData(LevelId(3));
//     if (level && level->LevelStatue() == LockState::Open) …
//     ModelLevel_ReadDatas::Alldata->MissionList.row(level->unDoneMissionIds[0])->Mission_Desc
//
// Keep the ids of missions, conditions, drops and gifts, never their rows: a newer table replaces them.
// A level may name a row that the other table lacks; `row()` then returns null.
class DatasClass : TableListener {
public:
    DatasClass();
    ~DatasClass();

    // For the loader. Each fills its containers anew from its table; the chapters go on to the levels.
    void readBigLevels();
    void readLittleLevels();
    void LoadGiftConfig();
    void Clear();  // empties all that those have filled
    // Each returns false, and changes nothing, if the id is held already.
    bool AddBigLevelData(const BigLevelData& chapter);
    bool AddLittleLevelData(const LittleLevelData& level);
    bool AddActivityLevelData(const LittleLevelData& level);
    void checkData();  // drops the chapters that have no level

    Table<LevelMission> MissionList;
    Table<LevelConditions> conditions;
    Table<DropItem> DropLists;
    Table<ModelLevel_SpecialData> levelSpecialData;

    std::map<int, BigLevelData> bigDatas;
    std::map<int, LevelGiftInfo> giftInfos;
    std::map<int, LittleLevelData> dicActivityLevelVO;

    Row<BigLevelData> GetBigLevelData(int chapter) const;
    Row<LittleLevelData> GetLittleLevelData(LevelId level) const;
    Row<LevelGiftInfo> GetGiftInfo(int gift) const;
    const std::vector<const LittleLevelData*>& littleDatas() const;  // in the table's order
    bool HasBigLevel() const;
    std::vector<int> bigLevelShowDatas(int type = BigLevelData::TYPE_NORMAL) const;  // the ids of the chapters of that type

    int lastLevelIndex() const;                    // the furthest level reached, at least 1
    int GetNowChapter() const;                     // the chapter of that level
    int GetChapterLevelNumber(int chapter) const;  // its levels
    int FirstLevelInChapter(int chapter) const;    // 0: it has none
    int AlreadyCompleteLevel() const;              // levels that can be played or were won
    int getLevelLength() const;                    // levels of the map
    // Of a chapter, those that a list shows (all that can be played, and three more), and the others.
    std::vector<LevelId> littleLevelShowDatas(int chapter) const;
    std::vector<LevelId> littleLevelHideDatas(int chapter) const;

    std::vector<DropItem> drops(const std::vector<int>& ids) const;           // without those the table lacks
    Row<LevelMission> firstMission(const Row<LittleLevelData>& level) const;  // its goal in a run; null if it has none
private:
    friend class LittleLevelData;
    void reloaded(AnyTable& table) override;
    void clearLevels();
    void progressChanged() const;
    std::vector<LevelId> levelsOf(int chapter, bool shown) const;
    struct Inner;
    Inner* const inner;
};
