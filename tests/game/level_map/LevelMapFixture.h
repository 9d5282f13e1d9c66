/*
 * Gives tests a small level map whose every number they can know, in place of the authored tables.
 * The constructor writes the tables, starts to listen and then initialises the map data, in that
 * order: the data is read from those tables, and the events of the first loading must land in
 * story. Tests then set states through level() and open(), and read the outcome back as short
 * strings from states() and story.
 */
#pragma once
#include "game/level_map/rules/LevelRules.h"
#include "tests/game/GameFixture.h"

// Eight levels in one chapter, with tables of the test's own. Level 5 asks for 6 stars; −2 has no place on the map.
struct LevelMapFixture : GameFixture {
    std::string story;  // of what the map hears
    // Stands before all, which reaches into the shared level data while the members are built.
    LevelRules rules;
    const DatasClass& all = *ModelLevel_ReadDatas::Alldata;

    LevelMapFixture() {
        table("biglevel", "BigLevelData", {"<levelID>1</levelID><levelName>草原</levelName>"});
        table("MissionConfig", "LevelMission", {"<Mission_Index>1</Mission_Index><Mission_type>1</Mission_type><Mission_Value>60</Mission_Value>"});
        // The values are 10, 20 and 30, one condition for each of the three stars.
        table("LevelConditionConfig", "LevelConditions", {condition(1, 10), condition(2, 20), condition(3, 30)});
        // Drop 1 is 100 of item 2, drop 2 is 5 of item 1. The rows of the levels name drops by
        // these indexes, not by the items.
        table("DropConfig", "DropItem",
              {"<Item_Index>1</Item_Index><Item_ID>2</Item_ID><Item_num>100</Item_num>",
               "<Item_Index>2</Item_Index><Item_ID>1</Item_ID><Item_num>5</Item_num>"});
        table("GiftConfig", "GiftConfigTmp", {});
        table("ModelLevelSepcialData", "ModelLevel_SpecialData", {});
        levels({row(1), row(2), row(3), row(4), row(5), row(6), row(7), row(8), row(-2)});
        GameEventDispatcher::addListener(this, &LevelMapFixture::onLevel);
        GameEventDispatcher::addListener(this, &LevelMapFixture::onLoaded);
        ModelLevel_ReadDatas::Initialize();
    }
    // The dispatcher would otherwise go on calling into a fixture that is gone.
    ~LevelMapFixture() {
        GameEventDispatcher::removeListener(this, &LevelMapFixture::onLevel);
        GameEventDispatcher::removeListener(this, &LevelMapFixture::onLoaded);
    }
    // Replaces the whole table, so a test must list all the rows it wants to keep.
    void levels(const std::vector<std::string>& rows) { table("littleLevel", "LittleConfigTmp", rows); }
    static std::string condition(int id, int value) {
        return textOf("<Condition_Index>{}</Condition_Index><Condition_Value>{}</Condition_Value>", id, value);
    }
    static std::string row(int id) {
        return textOf(
            "<levelID>{}</levelID><bigLevelId>1</bigLevelId><levelcost>5</levelcost><condition>1,2,3</condition><missionString>1</missionString>"
            "<star1RewardIds>1</star1RewardIds><star2RewardIds>1,2</star2RewardIds><star3RewardIds>2</star3RewardIds>"
            "<levelOpenCondition>{}</levelOpenCondition>",
            id, id == 5 ? 6 : 0);
    }

    // Only for ids that are in the table: an unknown one gives a null pointer, which is followed
    // here.
    const LittleLevelData& level(int id) { return *all.GetLittleLevelData(LevelId(id)); }
    // open(3) gives WWO and leaves the states behind it as they are. No stars are saved, and story
    // is emptied so that a test sees only what it causes itself.
    void open(int upTo) {  // and wins all before it
        for (int id = 1; id <= upTo; ++id)
            level(id).SaveState(id < upTo ? LockState::Complete : LockState::Open);
        story.clear();
    }
    // One letter for each level from 1 on: WWO is two won and the third open. The ids must have no
    // gaps, as level() is asked for each of them.
    std::string states() {  // C closed, L locked, O open, W won
        std::string text;
        for (int id = 1; id <= all.getLevelLength(); ++id)
            switch (level(id).LevelStatue()) {
            case LockState::Close: text += 'C'; break;
            case LockState::Lock: text += 'L'; break;
            case LockState::Open: text += 'O'; break;
            case LockState::Complete: text += 'W'; break;
            }
        return text;
    }
    // A plain change of level 1 reads "1 ", a win "1 won ".
    void onLevel(LevelStatueEvent& e) { story += textOf("{}{} ", e.levelId, e.isSuccess ? " won" : ""); }
    void onLoaded(GameLevelDataLoadEndEvent&) { story += "loaded "; }
};
