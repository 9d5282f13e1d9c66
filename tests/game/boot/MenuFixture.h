#pragma once
#include "engine/app/Scenes.h"
#include "game/events/rules/EventRules.h"
#include "game/facade/DataController.h"
#include "game/growth/rules/GrowLineDataManager.h"
#include "game/heroes/rules/HeroRules.h"
#include "game/level_map/rules/LevelRules.h"
#include "game/pets/rules/PetRules.h"
#include "game/run_screens/rules/RunRules.h"
#include "game/sdk/GameServices.h"
#include "game/shop/NoticeManager.h"
#include "game/shop/ShopRules.h"
#include "game/sounds/UIBgMusicManager.h"
#include "game/vip/rules/VipManager.h"
#include "tests/game/PanelFixture.h"

// The menus with all catalogues, as they stand once the boot scene has started.
struct MenuFixture : PanelFixture {
    RunRules run;
    HeroRules heroes;
    LevelRules levels;
    PetRules pets;
    GrowLineDataManager growth;
    VipManager vip;
    EventRules events;
    NoticeManager notices;
    ShopRules shop;
    Scenes scenes{newNode("Scene"), newNode("Kept")};
    DataController& data = *newNode("data").add<DataController>();

    MenuFixture() { newNode("music").add<UIBgMusicManager>(); }
    ~MenuFixture() { GameCore::endScene(); }
    void pass(double time) {  // with the loading of scenes
        for (int i = 0; i < int(time * 60 + 0.5); ++i) {
            scenes.step();
            frames();
        }
    }
};
