#pragma once
#include "engine/base/Current.h"
#include "game/core/Ids.h"

// What the rules of weapons need from the screens and DataController. WeaponInfImpl is the game's own; without
// one, the rules act as if no screen were open.
class WeaponInf : public Current<WeaponInf> {
public:
    virtual ~WeaponInf() = default;
    enum class CheapBuy { None, BuyWeapon, OneKey };
    virtual CheapBuy cheapBuy() { return CheapBuy::None; }  // the discount that the weapon screen has put in force
    virtual void MarkBuyWarriorGift() {}                    // that discount was taken
    virtual void paid() {}                                  // for a click, an unlock or an evolution: the weapon screen may go on to enchanting

    // These two are recorded for the missions that the server orders.
    virtual void SaveUpgradeItemId(WeaponId) {}     // it was raised to its highest level at once
    virtual void stageEnchanted(int /*itemId*/) {}  // an enchant stage is done
};
