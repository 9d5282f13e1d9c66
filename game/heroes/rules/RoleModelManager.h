#pragma once
#include "engine/data/ArchiveCache.h"
#include "engine/scene/Node.h"
#include "game/core/Ids.h"

class ClipPlayer;
class UIRoleController;

enum class RoleFigure { Menu, Run };  // as screens show a hero; as he runs and falls
struct RoleModelItem {
    Ref<Node> prefab;                  // the new figure, below the parent it was asked for, and on that one's layer
    bool isPrefab = false;             // false: the hero isn't on this device, and a picture of him stands there
    Ref<UIRoleController> controller;  // of a figure for the menus, bound to the hero; none for a picture
};

// Makes the figures of heroes and weapons. Who asks owns what he gets: places it, scales it, destroys it.
//
//     RoleModelItem item = RoleModelManager::instance->loadRoleModel(hero, node(), RoleFigure::Run);
//
// Below a hero (content/world/figures/hero.xml) hang "weapon1" to "weapon3", his weapons in the order of
// their chain, and "wing": on a screen his UIRoleController shows those that he has. Names and joints are the same for all.
//
// Most heroes come with the game. Others are fetched once and lie on this device from then on; they are
// there whole or not at all.
class RoleModelManager : public Current<RoleModelManager> {
public:
    struct Instance {
        RoleModelManager* operator->() const { return &current(); }
        explicit operator bool() const { return present(); }
    };
    static constexpr Instance instance{};

    bool HasRoleModel(HeroId hero) const;
    RoleModelItem loadRoleModel(HeroId hero, Node& parent, RoleFigure kind = RoleFigure::Menu) const;
    Ref<Node> LoadWeaponPrefab(WeaponId weapon, Node& parent) const;   // with a WeaponEnchantController; none when it isn't on this device
    static void PlayMechAnimation(ClipPlayer& figure, float seconds);  // how he sits in the mech, over and over for at least so long

    void Initialize();  // at the start, once the hero tables are there: takes in what was fetched before

    // A hero who isn't here, in a routine of the screen that waits for him:
    //     const ArchiveLoad load = RoleModelManager::instance->fetch(hero);
    //     AWAIT(until([&] { return load.done(); }));
    //     if (RoleModelManager::instance->take(hero, load)) …
    ArchiveLoad fetch(HeroId hero) const;
    bool take(HeroId hero, const ArchiveLoad& load);  // false: it is damaged or didn't come, and nothing has changed
private:
    mutable std::vector<signed char> here;  // by hero; -1: not looked for yet
};
