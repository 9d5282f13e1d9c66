#pragma once
#include "engine/app/Scenes.h"
#include "game/boot/GameRules.h"
#include "game/core/GameCore.h"
#include "game/facade/DataController.h"
#include "game/level_map/rules/EnergyRecovery.h"
#include "game/sdk/GameServices.h"
#include "game/shop/ShopRules.h"
#include "game/sounds/UIBgMusicManager.h"
#include "tests/game/PanelFixture.h"

// The menus with all catalogues, as they stand once the boot scene has started.
struct MenuFixture : PanelFixture, GameRules {
    Scenes scenes{newNode("Scene"), newNode("Kept")};
    DataController& data = *newNode("data").add<DataController>();

    MenuFixture() {
        newNode("music").add<UIBgMusicManager>();
        newNode("energy").add<EnergyRecovery>();
    }
    ~MenuFixture() { GameCore::endScene(); }
    void pass(double time) {  // with the loading of scenes
        for (int i = 0; i < int(time * 60 + 0.5); ++i) {
            scenes.step();
            frames();
        }
    }
};
