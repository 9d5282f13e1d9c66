#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"

class ClipPlayer;
class WeaponEnchantController;

// A hero as screens show him: with the weapon that he has reached and the light of its enchantments, and
// with wings once he is awakened. He shows off with the weapon, stands, and does it again every few
// seconds of real time, for as long as he is seen. RoleModelManager hands him out bound already:
//
//     const RoleModelItem figure = RoleModelManager::instance->loadRoleModel(hero, *stand);
//     if (figure.controller) figure.controller->bindRoleId(hero);        // after an upgrade: looks at his items again
//
// A weapon index counts from 1; 0 is without a weapon.
class UIRoleController : public Component {
public:
    void bindRoleId(HeroId hero);
    void showWeapon(int weaponIndex);
    void showWeaponForGoodEffect();  // the best weapon with its own shine, whatever he has: for offers

    void PlayWeaponAnima();  // shows off now
    void autoPlayAnima() { PlayWeaponAnima(); }
    void PlayWakeUp();  // spreads his wings, also those that he hasn't yet
    void PlayStand();
    void PlayAnima(const std::string& name);
    void StopPlay();

    void enabled() override;
    void interfaceStep(float dt) override;
    static void describe(Description<UIRoleController>& d);

private:
    bool showEnchantEffect(WeaponEnchantController& weapon) const;  // true: a stage is lit
    void playThenStand(int place);
    template <class Work> void eachPlayer(Work work);

    Ref<ClipPlayer> anima, wingAnima;
    std::vector<Ref<Node>> weapons;  // in the order of their chain
    HeroId roleId;
    int tier = 0;            // the weapon index that is shown
    float untilShowOff = 0;  // seconds
};
