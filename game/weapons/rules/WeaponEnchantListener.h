#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
struct WeaponEnchantEvent;

// Sits on a weapon of a figure. When the weapon that the hero carries is enchanted, it sends the message
// "ShowWeaponEnchantEffect" to its parent, with the place of its own weapon among all weapons.
class WeaponEnchantListener : public Component {
public:
    void Init(WeaponId weapon) { bindWeaponId = weapon.value; }

    void created() override;
    static void describe(Description<WeaponEnchantListener>& d);

private:
    void OnEnchant(WeaponEnchantEvent& event);
    int bindWeaponId = 0;
};
