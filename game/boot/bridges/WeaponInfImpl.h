#pragma once
#include "game/weapons/rules/WeaponInf.h"

// Joins the rules of weapons to the weapon screen and DataController.
class WeaponInfImpl : public WeaponInf {
public:
    CheapBuy cheapBuy() override;
    void MarkBuyWarriorGift() override;
    void paid() override;
    void SaveUpgradeItemId(WeaponId weapon) override;
    void stageEnchanted(int itemId) override;
};
