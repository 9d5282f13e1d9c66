#pragma once
#include "game/level_map/rules/LevelRules.h"
#include "tests/game/GameFixture.h"

// Eight levels in one chapter, with tables of the test's own. Level 5 asks for 6 stars; −2 has no place on the map.
struct LevelMapFixture : GameFixture {
    std::string story;                                 // of what the map hears
    LevelRules rules;
    const DatasClass& all = *ModelLevel_ReadDatas::Alldata;

    LevelMapFixture() {
        tableText("biglevel", "<ArrayOfBigLevelData><BigLevelData><levelID>1</levelID><levelName>草原</levelName></BigLevelData></ArrayOfBigLevelData>");
        tableText("MissionConfig", "<ArrayOfLevelMission><LevelMission><Mission_Index>1</Mission_Index><Mission_type>1</Mission_type><Mission_Value>60</Mission_Value></LevelMission></ArrayOfLevelMission>");
        tableText("LevelConditionConfig", conditions({10, 20, 30}));
        tableText("DropConfig", "<ArrayOfDropItem><DropItem><Item_Index>1</Item_Index><Item_ID>2</Item_ID><Item_num>100</Item_num></DropItem>"
                                "<DropItem><Item_Index>2</Item_Index><Item_ID>1</Item_ID><Item_num>5</Item_num></DropItem></ArrayOfDropItem>");
        std::string rows;
        for (const int id : {1, 2, 3, 4, 5, 6, 7, 8, -2})
            rows += levelRow(id);
        tableText("littleLevel", "<ArrayOfLittleConfigTmp>" + rows + "</ArrayOfLittleConfigTmp>");
        GameEventDispatcher::addListener(this, &LevelMapFixture::onLevel);
        GameEventDispatcher::addListener(this, &LevelMapFixture::onLoaded);
        ModelLevel_ReadDatas::Initialize();
    }
    ~LevelMapFixture() {
        GameEventDispatcher::removeListener(this, &LevelMapFixture::onLevel);
        GameEventDispatcher::removeListener(this, &LevelMapFixture::onLoaded);
    }
    static std::string levelRow(int id) {
        return textOf("<LittleConfigTmp><levelID>{}</levelID><bigLevelId>1</bigLevelId><levelcost>5</levelcost><condition>1,2,3</condition><missionString>1</missionString>"
                      "<star1RewardIds>1</star1RewardIds><star2RewardIds>1,2</star2RewardIds><star3RewardIds>2</star3RewardIds><levelOpenCondition>{}</levelOpenCondition></LittleConfigTmp>",
                      id, id == 5 ? 6 : 0);
    }
    static std::string conditions(const std::vector<int>& values) {
        std::string rows;
        for (std::size_t i = 0; i < values.size(); ++i)
            rows += textOf("<LevelConditions><Condition_Index>{}</Condition_Index><Condition_Value>{}</Condition_Value></LevelConditions>", i + 1, values[i]);
        return "<ArrayOfLevelConditions>" + rows + "</ArrayOfLevelConditions>";
    }

    const LittleLevelData& level(int id) { return *all.GetLittleLevelData(LevelId(id)); }
    void open(int upTo) {                              // and wins all before it
        for (int id = 1; id <= upTo; ++id)
            level(id).SaveState(id < upTo ? LockState::Complete : LockState::Open);
        story.clear();
    }
    std::string states() {                             // C closed, L locked, O open, W won
        std::string text;
        for (int id = 1; id <= all.getLevelLength(); ++id)
            text += level(id).LevelStatue() == LockState::Close ? 'C' : level(id).LevelStatue() == LockState::Lock ? 'L' : level(id).LevelStatue() == LockState::Open ? 'O' : 'W';
        return text;
    }
    void onLevel(LevelStatueEvent& e) { story += textOf("{}{} ", e.levelId, e.isSuccess ? " won" : ""); }
    void onLoaded(GameLevelDataLoadEndEvent&) { story += "loaded "; }
};
