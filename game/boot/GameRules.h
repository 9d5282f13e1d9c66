#pragma once
#include "game/events/rules/EventRules.h"
#include "game/growth/rules/GrowLineDataManager.h"
#include "game/heroes/rules/HeroRules.h"
#include "game/level_map/rules/LevelRules.h"
#include "game/pets/rules/PetRules.h"
#include "game/run_screens/rules/RunRules.h"
#include "game/shop/NoticeManager.h"
#include "game/shop/ShopRules.h"
#include "game/vip/rules/VipManager.h"

// The tables and rules of all subjects, each constructed after those it uses. A GameCore must exist first.
struct GameRules {
    RunRules run;
    HeroRules heroes;
    LevelRules levels;
    PetRules pets;
    GrowLineDataManager growth;
    VipManager vip;
    EventRules events;
    NoticeManager notices;
    ShopRules shop;
};
