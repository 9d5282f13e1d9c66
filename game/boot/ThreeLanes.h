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

// The game itself, on top of the engine's Game: what it knows, its services, and what joins run and screens.
// Made, it stands with its boot scene and its first picture. It ends with its scenes, while all that
// they save and take leave of is still there.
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
