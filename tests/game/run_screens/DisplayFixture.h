#pragma once
#include "engine/base/Text.h"
#include "engine/scene/Stage.h"
#include "engine/widgets/Sprite.h"
#include "game/core/G_DataType.h"
#include "game/core/GameCore.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/Ids.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/display/RunButton.h"
#include "tests/game/boot/MenuFixture.h"

// The display of a run with the first hero. The run behind it only notes what is fired.
struct DisplayFixture : MenuFixture {
    static constexpr int COIN_LEVEL = 2;  // of the cell Game_Level
    static constexpr int FIRST_WEAPON = 1100;
    struct Run : UI_Game_Interface {
        std::string heard;                   // "item 2 10;mech;"
        bool refuses = false, busy = false;  // busy: the hero is in the midst of something
        bool note(const std::string& what) {
            if (!refuses)
                heard += what + ";";
            return !refuses;
        }
        float giant = 0;  // seconds for which he stays one
        float GetItemValue(UICurrencyType type) override { return type == UICurrencyType::Tools2_WudiChange ? giant : -1; }
        bool wings = false;
        bool CheckWingSkill() override { return wings; }
        bool PauseGame() override { return !busy; }
        bool UseItem(int type, float time) override { return note(textOf("item {} {}", type, time)); }
        bool UseSkill(int skill, int count, float time, float duration) override {
            return note(textOf("skill {} {} {} {}", skill, count, time, duration));
        }
        bool UseSkillMech() override { return note("mech"); }
        void OnUpgrade(int type) override { note(textOf("upgrade {}", type)); }
    } game;

    DisplayFixture() {
        ModelLevel_ReadDatas::Initialize();
        NimUIInterface::RegisterGameInterface(game);
    }
    ~DisplayFixture() { GameCore::endScene(); }
    void run(int level) {  // three lives, no pet, and the counters of a run that goes on
        using Data = GameDataManager;
        data.CurSelectGameMode = level == ENDLESS ? GameMode::Classic : GameMode::Adventure;
        Data::StartGame(ItemID::Role1, 0, level, 3);
        Data::setVal(G_DataType::Pet_ID, -1);
        Data::setVal(G_DataType::Health, 3);
        Data::setVal(G_DataType::Coin_Collection, 12);
        Data::setVal(G_DataType::Task_Total, 250);
        Data::setVal(G_DataType::Task_Progress, 40);
        GameRunUI::Initialize(true);
        GameRunUI::Show();
        seconds(0.5);  // the buttons slide in
    }
    void pickUp(int type, int id) {
        GameEventDispatcher::dispatcherEvent(PickUpEvent(type, id));
        frames();
    }
    std::string answerTo(const std::string& button) {  // the tips that a tap brings, once those before have gone
        for (int i = 0; i < 600 && !tips().empty(); ++i)
            frames();
        tap(button);
        seconds(0.3);
        return tips();
    }
    GameRunUI& display() { return *GameRunUI::instance; }
    Node& part(const char* name) { return *display().node().below(name); }
    bool seen(const char* name) { return bool(scene.stage.find(name)); }
    bool coolsDown(const char* button) { return part(button).component<RunButton>()->isCoolingDown(); }
    std::string picture(const char* name) { return part(name).component<Sprite>()->picture(); }
    bool paused() { return NimUIInterface::instance->getGamePauseState(); }
};
