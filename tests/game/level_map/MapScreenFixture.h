/*
 * Lets tests walk through the authored levels and look at the map after each step. win and reach
 * write progress through the same rules as a real run, open shows the map and lets time pass, and
 * the small getters find its parts. The connector answers the map's questions from fields that a
 * test can set, and logs the calls that would lead elsewhere.
 */
#pragma once
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PlayerUtils.h"
#include "game/level_map/MapChapter.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/shop/rules/UIBigGiftsManager.h"
#include "tests/game/boot/MenuFixture.h"

// The map with the authored levels. What it asks of the rest of the game is written down in `asked`.
struct MapScreenFixture : MenuFixture {
    struct Connector : ModelLevel_Game_UI_Connector {
        std::string asked;
        bool hasStory = false, topsUp = false;
        int toTrain = 0, starsToFly = 0;
        void SetNeedFlyStarNum(int stars) override { starsToFly = stars; }
        int GetNeedFlyStarNum() override { return starsToFly; }
        bool PlayModelLevelStory() override {
            // Logged whether or not there is a story, so asked shows that the map wanted one.
            asked += "story ";
            return hasStory;
        }
        void PlayOpenNewLevel() override { asked += "fanfare "; }
        void GameLevelOnBack() override { asked += "back "; }
        void ShowTrainUI(bool) override { UIManager::instance->ShowPanel("Training"); }
        void ShowRoleLevelUpUI(const std::string&, const CallBack_Void&) override { asked += "hero "; }
        void ShowWeaponUIFromGasStation(const std::string&, const CallBack_Void&) override { asked += "weapon "; }
        int GetTrainCanUpgradeNum() override { return toTrain; }
        int getRolePet(int) override { return ItemID::Pet1; }
        void OnToolsAdd(ItemID::Id item, int price, const CallBack_Void& then, int) override {
            // Without a top-up the purchase ends here. With one, the full price is added and the
            // purchase repeated: 9 diamonds and a price of 10 make 19, and 9 are left after
            // paying.
            if (!topsUp)
                return;
            ItemManager::instance->AddItem(item, price);
            then();
        }
    } game;

    MapScreenFixture() {
        frames();  // DataController has started
        ModelLevel_Interface::RegisterGame_UI_Connector(game);
        PlayerUtils::Save(UIBigGiftsManager::FRESH_MAN_KEY, 1);  // or the starter gift would come over each map
    }
    // Valid only once the map has been opened, as self is followed unchecked.
    ModelLevel_Gamelevel& map() { return *ModelLevel_Gamelevel::self; }
    Node& part(const char* name) { return *map().node().below(name); }
    // Names such as "finger" come back at each level, so the search starts two nodes above the
    // level's own stone and stays within its surroundings.
    Node& beside(int level, const char* name) { return *part(textOf("level{}", level).c_str()).parent()->parent()->below(name); }
    int chapter() { return map().node().component<MapChapter>()->index(); }

    // A short time stops in the middle of the map's arrival, which some tests look at.
    void open(double time = 0.5) {
        ModelLevel_Gamelevel::Show(false, false);
        seconds(time);
    }
    // As a run does it: the map is hidden meanwhile.
    void win(int level) {
        panels.HidePanel(ModelLevel_Gamelevel::Name);
        ModelLevel_Interface::AddStars(3);  // no level stays locked
        GameDataManager::setVal(G_DataType::Game_Level_Type, 0);
        GameDataManager::setVal(G_DataType::Game_Result, 1);
        LevelResult::finish(*ModelLevel_ReadDatas::Alldata->GetLittleLevelData(LevelId(level)));
    }
    void reach(int level) {
        // Starts from the furthest level, so it goes forward only: reach(4) in a new game wins 1,
        // 2 and 3, and a second reach(4) does nothing. Taking the gifts keeps their screen from
        // covering the map.
        for (int id = ModelLevel_ReadDatas::Alldata->lastLevelIndex(); id < level; ++id) {
            win(id);
            LevelResult::takeGift(*ModelLevel_ReadDatas::Alldata->GetLittleLevelData(LevelId(id)));
        }
    }
};
