#pragma once
#include "engine/scene/Stage.h"
#include "game/core/G_DataType.h"
#include "game/core/GameCore.h"
#include "game/core/GameDataManager.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/prompts/NoteUpgradeUI.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/Revival.h"
#include "game/sdk/ServerData.h"
#include "tests/game/boot/MenuFixture.h"

// The screens of an endless run with the first hero, whose falls and revivals are only counted.
struct FallFixture : MenuFixture {
    struct Run : UI_Game_Interface {
        int revivals = 0;
        void Revive() override {
            ++revivals;
            NimUIInterface::instance->resumeRun();
        }
    } game;
    GameServices services;

    FallFixture() {
        frames();
        NimUIInterface::RegisterGameInterface(game);
        give(ItemID::Role1, 1);
        GameDataManager::StartGame(ItemID::Role1, 0, -1, 3);
        GameDataManager::setVal(G_DataType::Game_Status, 1);
        GameRunUI::Show();
        frames(2);
    }
    ~FallFixture() { GameCore::endScene(); }
    void fall() {
        Revival::offer();
        seconds(0.5);
    }
    void prompt(NoteUIType type, int itemId = -1, ShowReason reason = ShowReason::Game_Level, const CallBack_Void& callback = {}) {
        NoteUpgradeUI::Show(type, itemId, true, callback, reason);
        seconds(0.5);
    }
    void ownAll() {  // of the first hero, at the highest levels
        own(100, 10);
        own(31, 11);
        for (const int item : {1100, 1101, 1110})
            own(item, 5);
    }
    int level(int itemId) { return ItemManager::instance->level(itemId); }
    bool paused() { return NimUIInterface::instance->getGamePauseState(); }
    bool seen(const char* name) { return !text(name).empty(); }
};
