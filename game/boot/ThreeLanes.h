#pragma once
#include "game/boot/GameRules.h"
#include "game/boot/GameTranslate.h"
#include "game/boot/bridges/ModelLevelImpl.h"
#include "game/boot/bridges/PetInfImpl.h"
#include "game/boot/bridges/UIPetInf.h"
#include "game/boot/bridges/VIPInfImpl.h"
#include "game/boot/bridges/WeaponInfImpl.h"
#include "game/core/GameCore.h"
#include "game/facade/UnsettledRun.h"
#include "game/sdk/GameServices.h"

// The game itself, on top of the engine's Game: its tables and rules, the publisher's services, and the bridges
// between run and screens. The constructor loads the boot scene and opens the first screen. The destructor ends
// the scenes first, while everything that they save to still exists.
class ThreeLanes {
public:
    ThreeLanes();
    ~ThreeLanes();
    static void skipStart();  // for testers: no loading, no consent, no title
private:
    GameCore core;
    GameRules rules;
    GameServices services;
    UnsettledRun unsettledRun;
    GameTranslate wiring;
    ModelLevelImpl mapToScreens;
    PetInfImpl petsToScreens;
    WeaponInfImpl weaponsToScreens;
    UIPetInf petUpgrades;
    VIPInfImpl vipToScreens{petsToScreens};
};
