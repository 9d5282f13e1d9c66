/*
 * Sets up a small world of six levels in which the screens before and after a run can be tested
 * without playing one. The constructor fills the config tables, lets the game run for a moment and
 * then gives the player a hero. A test writes the outcome of a run with ended, or with result,
 * which also opens the closing screen. It then reads what the player sees through all and told,
 * what he owns through wallet, and where he was sent through the connector's log.
 */
#pragma once
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/boot/bridges/ModelLevelImpl.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/level_map/GameLevelOverUI.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/sdk/ServerData.h"
#include "tests/game/boot/MenuFixture.h"

// The screens of a level with the real connector, but no run: where they send the player is written down.
// All levels cost 5, and give their stars for a measure of 10, 20 and 30: 100 coins, 5 diamonds, a shield. A VIP
// gets 7 energy. Level 2 asks for 3 stars; 3 and 4 have gifts; 5 wants a stronger hero; −2 has no place on the map.
struct LevelScreensFixture : MenuFixture {
    // Inherits the real connector and replaces just the four calls that would leave the screen.
    // They add to went in the order they come, so a test can compare the whole string.
    struct Connector : ModelLevelImpl {
        std::string went;
        // Kept from the last ShowPage, so that a test can call it as the opened page would.
        CallBack_Void prompted;
        void GameLevelDescPlay(bool) override { went += "run;"; }
        void ReStartGame() override { went += "again;"; }
        void NextLevel() override { went += "map;"; }
        void ShowPage(int page, bool guide, const CallBack_Void& callback, const PageTopic& topic) override {
            // For example page 5 with item 1100 and a guide is noted as "page 5 1100 guided;".
            went += textOf("page {} {}{};", page, topic.itemId, guide ? " guided" : "");
            prompted = callback;
        }
    } game;
    static constexpr int SWORD = 1100;

    LevelScreensFixture() {
        table("MissionConfig", "LevelMission",
              {"<Mission_Index>1</Mission_Index><Mission_Value>60</Mission_Value><Mission_Desc>跑完60米</Mission_Desc>"});
        table("LevelConditionConfig", "LevelConditions", {condition(1), condition(2), condition(3)});
        table("DropConfig", "DropItem",
              {drop(1, ItemID::Coin, 100), drop(2, ItemID::Diamond, 5), drop(3, ItemID::Shield, 1), drop(4, ItemID::Physical, 7), drop(5, SWORD, 1),
               drop(6, 1040, 1), drop(7, 1043, 1)});
        // Gift 1 holds 100 coins and 5 diamonds, gift 2 the sword together with a guide. Levels 3
        // and 4 refer to them by these ids.
        table("GiftConfig", "GiftConfigTmp",
              {"<giftId>1</giftId><type>1</type><showMsg>好东西</showMsg><rewardIds>1,2</rewardIds>",
               "<giftId>2</giftId><type>2</type><pageType>1</pageType><rewardIds>5</rewardIds><isGuide>1</isGuide>"});
        table("littleLevel", "LittleConfigTmp",
              {row(1), row(2, "<levelOpenCondition>3</levelOpenCondition>"), row(3, "<levelGift>1</levelGift>"), row(4, "<levelGift>2</levelGift>"),
               row(5, "<noticeUpgradeTypes>2</noticeUpgradeTypes><minRoleLevel>3</minRoleLevel>"), row(-2)});
        pass(0.1);
        // The hero must be owned before he is chosen as the user's hero.
        give(ItemID::Role1, 1);
        data.InitUserData(HeroId(ItemID::Role1));
        game.resetPrevData();
    }
    // The value is ten times the id, so conditions 1, 2 and 3 ask for 10, 20 and 30.
    static std::string condition(int id) { return textOf("<Condition_Index>{}</Condition_Index><Condition_Value>{}</Condition_Value>", id, 10 * id); }
    static std::string drop(int id, int item, int count) {
        return textOf("<Item_Index>{}</Item_Index><Item_ID>{}</Item_ID><Item_num>{}</Item_num>", id, item, count);
    }
    // What a level has of its own goes into more, which is added behind the shared fields.
    static std::string row(int id, const char* more = "") {
        return textOf(
            "<levelID>{}</levelID><bigLevelId>1</bigLevelId><levelcost>5</levelcost><condition>1,2,3</condition><missionString>1</missionString>"
            "<droplist>6,7</droplist><star1RewardIds>1</star1RewardIds><star2RewardIds>2</star2RewardIds><star3RewardIds>3</star3RewardIds>"
            "<vipRewardIds>4#4</vipRewardIds>{}",
            id, more);
    }

    // The pointer is followed unchecked, so the id must be one of the loaded rows.
    const LittleLevelData& level(int id) { return *ModelLevel_ReadDatas::Alldata->GetLittleLevelData(LevelId(id)); }
    void ended(int id, int measure) {  // below 0: lost
        // The run counts levels differently from the map, so the id is converted first.
        GameDataManager::setVal(G_DataType::Game_Level, gameLevelOf(LevelId(id)));
        // A measure of 0 is still a win: ended(3, 0) stores result 1, ended(3, -1) stores result
        // 0.
        GameDataManager::setVal(G_DataType::Game_Result, int(measure >= 0));
        GameDataManager::setVal(G_DataType::Tmp_Data1, measure);
    }
    void result(int id, int measure) {
        // The outcome has to be written first, since Show is told neither level nor measure.
        ended(id, measure);
        GameLevelOverUI::Show();
    }
    std::string wallet() { return textOf("{} {} {}", owned(ItemID::Coin), owned(ItemID::Diamond), owned(ItemID::Shield)); }
    bool told(const char* tip) {
        // Tips need a moment to appear, so asking also moves the game on by 0.8 seconds.
        pass(0.8);
        return tips().find(tip) != std::string::npos;
    }
    // What the shown sprites of that name show, or the labels say: "reached reached ".
    std::string all(std::string_view name) {
        std::string seen;
        // Goes by arrange, so hidden widgets are left out. A widget that is no Label is taken for
        // a Sprite without a check, so use names that belong to one of the two.
        for (const Canvas::Shown& shown : canvas.arrange())
            if (shown.widget->node().name == name)
                seen += (shown.widget->is(typeOf<Label>) ? static_cast<Label*>(shown.widget)->text() : static_cast<Sprite*>(shown.widget)->picture())
                        + " ";
        return seen;
    }
};
