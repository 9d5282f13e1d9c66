#pragma once
#include "engine/scene/Component.h"

class Preloader;
class Routine;
class RunLevel;
struct SkillControl;

// The object pool of a run: road pieces, obstacles, enemies, pickups and effects, by name. Once its level is loaded, a run creates
// almost nothing. (Coins aren't nodes and need no pool, see Coins.h.)
//
//     if (const Ref<Node> magnet = ObjectPool::self->getObject("magnet")) {
//         magnet->setParent(*items); magnet->setLocalPosition(…); magnet->setActive(true);
//     }
//     …
//     ObjectPool::self->addObject(*magnet);
//
// The template of "magnet" is the file of that name in one of FOLDERS below content/world; names are unique among them.
// An object is returned under the name that it has then. Returning it twice does nothing. It is hidden inside the call, and
// that may return further objects.
// LevelLoader fills the pool while the level loads; whatever it didn't foresee is made at the first getObject().
class ObjectPool : public Component {
public:
    static Ref<ObjectPool> self;
    static constexpr const char* FOLDERS[] = {"roads", "obstacles", "pickups", "enemies", "skills", "bosses", "effects"};

    // Names, set in the run scene
    std::vector<std::string> prefabs, qtePrefabs, collect, obstract1, enemys;
    std::string bloodEffect = "blood_guai";

    // The skill table, and the names of its objects: two of each hero; one of each pet
    std::vector<SkillControl> skillControl;
    std::vector<std::string> skillName, petSkillName;
    void ImportSkillXMLData();                                           // reads the table, unless the pool has one
    void InitSkillName();                                                // fills the two lists of names from it
    static void SetSkillScripts(Node& object, const SkillControl& row);  // fits an object for the kind of its skill

    Ref<RunLevel> levelManager;  // set in the run scene

    // What the preloader made for this run
    Ref<Node> player, pet, petEffect, schoolBus, bossQTE, springBoss;
    int levelId = -1;
    int petId = -1;                                      // index of the pet that runs along, or −1
    bool isLevelTutoral = false, isCrowTutoral = false;  // lessons that are due
    bool isWingEffect = false;                           // a rush wing may be given at the start

    Node& petAura();                             // `petEffect`, made at the first call
    Ref<Node> getObject(std::string_view name);  // hidden, far from the road; null if there is no such template
    void addObject(Node& object);
    Ref<Node> getObjectRefrence(std::string_view name) const;  // a parked copy, which stays parked; may be null
    void AddNewPrefab(std::string_view name);                  // loads the template and parks one copy
    bool CheckObjectExist(std::string_view name) const;
    std::string_view GetPrefabObj(std::string_view name) const;  // the template file of a registered name; empty if there is none
    static bool exists(std::string_view name);                   // whether there is a template of that name
    static void preloadModels(std::string_view file);            // of any template, so that its first frame doesn't stall
    void prepare(std::string_view name, int copies);             // makes and parks this many more
    void forget(std::string_view name);                          // unregisters it and destroys its parked copies
    void SaveObjectTimer(std::string_view name);                 // counts a miss: a copy had to be made because none was free
    int missed(std::string_view name) const;                     // since the level was loaded
    void clearMisses();

    // Loading; LevelLoader does the work. The pool starts `initObjects` by itself.
    Routine initObjects();
    Routine AddExtraObject(std::string info);  // "name,count;name,count"
    static int GetExtraObjectCount(const std::vector<std::string_view>& entries);
    Routine LoadAllAsserts();
    void LoadNewResources();    // the endless run changes its scene
    float Getprogress() const;  // 1: the level is loaded

    // Saved flags: true while a lesson or the film is still due. The first two are those of `levelId`.
    void TutorialCheck(int level);
    bool ReadLevelTutorial() const;
    bool CheckCrowTutorial() const;
    void SaveLevelTutorial(bool due);
    static void noteLesson(int levelId, bool due);  // the same for any level
    void SaveCrowTutorial(bool due);
    static bool ReadBossMovie();
    static void SaveBossMovie();
    bool ReadSpringBossTutorial() const;
    void SaveSpringBossTutorial();

    ObjectPool();
    ~ObjectPool() override;
    void created() override;
    void started() override;
    void enabled() override { open = true; }
    void disabled() override { open = false; }  // what comes back from now on is destroyed: the scene ends
    static void describe(Description<ObjectPool>& d);

private:
    struct Shelf;
    struct Shelves;
    Shelf* shelfOf(std::string_view name) const;
    Shelf& shelfFor(const std::string& name);
    Shelf* load(std::string_view name);  // null if there is no such template
    Ref<Node> make(const Shelf& shelf);
    Shelves* const shelves;
    Ref<Preloader> loader;
    bool open = false;
};
