#pragma once
#include "game/facade/progress/UIReadData.h"
#include "game/level_map/rules/GameStringConfig.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/older/Older.h"
#include "game/older/OlderMenus.h"
#include "tests/game/boot/MenuFixture.h"

// The older screens with their real tables, before a run whose figures the test sets.
struct OlderFixture : MenuFixture {
    struct Run : UI_Game_Interface {
        int kills = 0, revivals = 0, casts = 0;
        float coins = 0, metres = 0;
        float shield = -1;  // its seconds left
        bool lost = false;
        int KillEnemysCount() override { return kills; }
        float CurCoin() override { return coins; }
        void AddCoin() override { ++coins; }
        float CurDistance() override { return metres; }
        float GetItemValue(UICurrencyType type) override { return type == UICurrencyType::Tools1_Protect ? shield : -1; }
        bool ShowFailDialog() override { return lost; }
        void Revive() override {
            ++revivals;
            lost = false;
        }
        bool CheckUseItem(UICurrencyType) override { return true; }
        bool SkillEvent(UISkillType, int times) override {
            casts += times;
            return true;
        }
    } game;
    NimUIInterface& ui = Older::ui();

    OlderFixture() {
        ModelLevel_ReadDatas::Initialize();
        newNode("texts").add<GameStringConfig>();
        NimUIInterface::RegisterGameInterface(game);
    }
    void press(const std::string& name) {  // and lets the panels slide
        tap(name);
        seconds(0.8);
    }
    void goBack() {
        back();
        seconds(0.8);
    }
    int have(UICurrencyType type) const { return ui.GetPlayerCurrency(type); }
};
