#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"

class ClipPlayer;
struct ObjectRenderQData;
struct UIRoleontrollerConfigData;

// The effect objects of one enchant stage.
struct WeaponEnchantEffectList {
    std::vector<Ref<Node>> effectList;
    static void describe(Description<WeaponEnchantEffectList>& d);
};

// Drives a hero's menu model: shows the weapon that he has reached with the light of its enchantments, and his
// wings once he is awakened. He flourishes the weapon, stands, and does it again every few seconds of real
// time. RoleModelManager hands the model out bound; call bindRoleId() again after an upgrade.
//
// A weapon index counts from 1; 0 means no weapon.
class UIRoleController : public Component {
public:
    void Init(const UIRoleontrollerConfigData& data);  // finds the parts of the model, which is the first child
    void bindRoleId(HeroId hero);
    void showWeapon(int weaponIndex);
    bool showEnchantEffect(int weaponIndex);  // true if a stage is lit
    void showWeaponForGoodEffect();           // the best weapon with its own shine, whatever he owns: for offers
    void showWing(bool shown);
    static void setEnchantEffectState(const WeaponEnchantEffectList& stage, bool state) { setEffectStatu(stage.effectList, state); }
    static void setEffectStatu(const std::vector<Ref<Node>>& items, bool statu);

    void PlayWeaponAnima();  // the flourish, now
    void autoPlayAnima() { PlayWeaponAnima(); }
    void PlayWakeUp();  // spreads his wings, even if he hasn't earned them yet
    void PlayStand();
    void PlayAnima(const std::string& name);
    void StopPlay();

    // Paths that lead nowhere are skipped.
    static std::vector<Ref<Node>> objectsAt(const Node& model, const std::vector<std::string>& paths);
    static void applyRenderQueues(const Node& model, const std::vector<ObjectRenderQData>& entries);

    // The parts of the model. Init() sets them; on a model for UIRoleControllerConfig they are set by hand.
    struct Weapon {
        Ref<Node> objWeapon;
        std::vector<Ref<Node>> effect;  // its own shine, while it isn't enchanted
        std::vector<WeaponEnchantEffectList> enchantList;
        static void describe(Description<Weapon>& d);
    };
    std::vector<Weapon> weapons;
    Ref<ClipPlayer> anima, wingAnima;

    void enabled() override;
    void interfaceStep(float dt) override;
    static void describe(Description<UIRoleController>& d);

private:
    void playThenStand(int place);
    template <class Work> void eachPlayer(Work work);

    HeroId roleId;
    int tier = 0;            // the weapon index that is shown
    float untilShowOff = 0;  // seconds
};
