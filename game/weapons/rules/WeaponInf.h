#pragma once
#include "engine/base/Current.h"
#include "game/core/Ids.h"

// What the rules of weapons ask of the screens. Each operation is neutral by itself, and so are the
// rules while there is no such object.
class WeaponInf : public Current<WeaponInf> {
public:
    virtual ~WeaponInf() = default;
    enum class CheapBuy { None, BuyWeapon, OneKey };
    virtual CheapBuy cheapBuy() { return CheapBuy::None; }  // the discount that the weapon screen offers right now
    virtual void MarkBuyWarriorGift() {}                    // it was taken
    virtual void paid() {}                                  // for a click, an unlocking, an evolution: the weapon screen may go on to enchanting
    virtual void SaveUpgradeItemId(WeaponId) {}  // it was brought to its highest level at once: kept, should the publisher have to restore it
};
