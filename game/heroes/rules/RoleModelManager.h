#pragma once
#include "engine/base/Current.h"
#include "engine/scene/Node.h"
#include "game/core/Callback.h"
#include "game/core/Ids.h"

class ClipPlayer;
class DefaultRoleModel;
class UIRoleController;

enum class RoleFigure { Menu, Run, Death };  // as screens show a hero, as he runs, as he falls

// What the store answers when it is asked for a hero's figure.
struct RoleModelItem {
    Ref<Node> prefab;                  // the new figure or placeholder, below the parent it was asked for and on its layer
    bool isPrefab = false;             // false: the hero isn't on this device, and `prefab` is his placeholder
    Ref<DefaultRoleModel> defaultObj;  // of the placeholder
    Ref<UIRoleController> controller;  // of a menu figure, already bound to the hero
    std::string extraData;             // of a run or death figure: its control text (ModelControlData)
};

// The names of the templates that a hero needs in a run; empty where there is none.
struct SkillAndWeaponDataInGame {
    std::string skillImg1, skillImg2;    // pickups of his two skills
    std::string weaponImg1, weaponImg2;  // pickups of his first two weapons
    std::string skillUse1, skillUse2;    // the effects of the skills
};

// The store of all that belongs to a hero's model. The caller owns each figure it gets: it places, scales and destroys it.
//
//     RoleModelItem item = RoleModelManager::instance->loadRoleModel(hero, node(), RoleFigure::Run);
//
// Below a hero (content/world/figures/hero.xml) hang "weapon1" to "weapon3" and "wing". Screens use HeroView and WeaponView.
//
// A hero comes with the game or in a HeroBundle from the model server. A downloaded bundle stays in the cache and is
// unpacked again at each start. A hero is there whole or not at all. A hero id below 100 is taken as an index.
class RoleModelManager : public Current<RoleModelManager> {
public:
    static constexpr Instance instance{};

    RoleModelManager();
    ~RoleModelManager();
    void Initialize();  // at the start, once the hero tables are read

    bool HasRoleModel(HeroId hero) const;
    bool IsAllRoleLoaded() const;
    RoleModelItem loadRoleModel(HeroId hero, Node& parent, RoleFigure kind = RoleFigure::Menu) const;
    RoleModelItem loadRoleModelForArenaEnemy(HeroId hero, Node& parent, RoleFigure kind) const { return loadRoleModel(hero, parent, kind); }
    void preloadMenuModel(HeroId hero) const;
    // A weapon's model, usually with a WeaponEnchantController below it. Null if it isn't on this device.
    Ref<Node> loadWeaponModel(WeaponId weapon, Node& parent) const;
    Ref<Node> LoadWeaponPrefab(WeaponId weapon, Node& parent) const;  // only one that its hero's bundle brought

    // The skill names are those of the skill control table, such as "skill_dragon".
    SkillAndWeaponDataInGame LoadSkillAndWeaponDataInGame(HeroIndex hero, std::string_view Skill1Name, std::string_view Skill2Name) const;
    std::string LoadSkillControlData() const;                 // that of the bundle unpacked last, else the packaged text
    std::string LoadDownLoadRoleTrail(HeroIndex hero) const;  // the name of a template; empty unless his bundle brought one
    static std::string LoadModelControlData(HeroId hero);     // the downloaded text, else the packaged one

    static void addMechAnimation(ClipPlayer& figure);
    static void PlayMechAnimation(ClipPlayer& figure, float seconds);  // he sits in the mech for at least so long
    // Adds to `found` the topmost objects at or below `obj` that have one of these names.
    static void mountScriptParam(Node& obj, std::vector<Ref<Node>>& found, const std::vector<std::string>& names);

    static std::string GetRoleAssetBundleFileName(HeroId hero);
    static int GetRoleModelVersion(HeroId hero);
    static void AddRoleModelVersion(HeroId hero);  // the next download fetches the bundle anew

    // One download runs at a time. If the hero is there already, DownloadRole calls `onResult` at once; else
    // pollDownload() does, which the waiting screen calls in each frame. A cancelled download never answers.
    void DownloadRole(HeroId hero, const CallBack_Void_B& onResult);
    void Download(HeroId hero);
    void pollDownload();
    float downloadProgress() const;  // 0 to 1
    void CancelDownLoadRoleAsset();
    void FeedbackDownloadResult(bool isSuccess);

private:
    Ref<Node> copyWeapon(WeaponId weapon, Node& parent) const;
    struct Inner;
    Inner* const inner;
};
