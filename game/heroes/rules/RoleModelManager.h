#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
#include <string>

class ClipPlayer;

// A figure made by the store.
struct RoleModelItem {
    Ref<Node> prefab;                  // the new figure, below the parent it was asked for
    bool isPrefab = false;             // false: the hero isn't on this device, and a picture of him stands there
    std::string extraData;             // of run and death figures: what their ModelControl is told (a ModelControlData)
};
enum class RoleFigure { Menu, Run, Death };

// Makes the figures of heroes and weapons. Who asks owns what he gets: places it, scales it, destroys it.
//
//     RoleModelItem item = RoleModelManager::instance->loadRoleModel(hero, node(), RoleFigure::Run);
//
// Some heroes come with the game, others are downloaded once and lie on this device from then on. A
// hero's figures are there together or not at all. A component of the boot scene.
class RoleModelManager : public Component {
public:
    static Ref<RoleModelManager> instance;

    bool HasRoleModel(HeroId hero) const;
    bool IsAllRoleLoaded() const;
    RoleModelItem loadRoleModel(HeroId hero, Node& parent, RoleFigure figure = RoleFigure::Menu);      // never fails; see isPrefab
    Ref<Node> LoadWeaponPrefab(WeaponId weapon, Node& parent); // as screens show it; none when there is no such model
    std::string LoadSkillControlData() const;                  // the skills of all heroes, as SkillManager reads them

    void addMechAnimation(ClipPlayer& figure) const;           // "MechSkill": how he sits in the mech
    void PlayMechAnimation(ClipPlayer& figure, float seconds) const;       // over and over for at least so long

    void Initialize();                             // at the start, once the hero tables are there
    void created() override { instance = this; }
    static void describe(Description<RoleModelManager>& d);
};
