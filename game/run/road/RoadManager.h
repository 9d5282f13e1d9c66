#pragma once
#include "game/basics/RunRoad.h"
#include "game/run/road/MapRandom.h"
#include "game/track/RoadData.h"

class LevelManager;
class RoadUtil;

// Decides which pieces of road are laid next and what each carries, and holds what the run knows of its road.
//
// Pieces come from the level's sequence, four at a time, or three on a level whose road is laid a fixed
// number of times (`loop`). On a road without such an end these special codes in the sequence act:
//     1, 2     the first time the entries after it come, later the next 5, or 1, are left out
//     3        the next 2 are left out, unless the level has a story to tell
//     100      the lessons, where they are due
//     101, 103 the piece after it, which teaches the weapon or the pet, is only for players without one
//     102      the escort's boss: the piece after it is laid again and again
//     200      the scene changes: the hero crosses a tunnel until the new one is loaded
class RoadManager : public RunRoad {
public:
    static constexpr int TYPE_SPECIAL_SKIP5 = 1, TYPE_SPECIAL_SKIP1 = 2, TYPE_SPECIAL_SKIP2 = 3, TYPE_SPECIAL_TUTORIAL = 100,
                         TYPE_SPECIAL_TUTORIAL_SKIP1 = 101, TYPE_SPECIAL_PROTECT_BOSS = 102, TYPE_SPECIAL_TUTORIAL_PET = 103,
                         TYPE_SPECIAL_LOADRESOURCE = 200;
    static constexpr int ENDLESS_SCENE = 10;

    static Ref<RoadManager> self;

    // Set in the run scene
    std::vector<std::string> tutorials, scene1, scene2, scene3, scene4, scene5, endlessScene10;  // pieces, by name
    Ref<Node> scene;                                                                             // laid pieces hang below it
    Ref<Node> exitDoor;
    Ref<LevelManager> levelManager;
    std::vector<int> scrollLevel;  // the ids of the two levels that IsScrollLevel knows

    int roadCount = 0;  // pieces of the sequence laid in this run

    void reset();  // for a new run; sets up the level, too
    void generateNextRoad(std::vector<NewRoadInfo>& infos);
    bool CheckLevelLoadOver() const;  // the road of a finite level is laid
    void ShowAllRoadsSafe() override;
    Vec3 alongRoad(Point from, float ahead) const override;
    Point onHisBranch(Point place) const override;
    void CreateExitDoor();
    void CreateExitDoorInPlayerPos();
    bool IsTutorial() const;  // saved
    void SetIsTutorial(bool due);
    const std::vector<std::string>& GetScene(int index) const;  // from 1; above 5 the endless one
    std::string_view transitionPiece() const;                   // crossed while the endless run changes its scene

    static int GetMapTotalCount(const MapRandom& sequence);  // pieces of one pass over it
    int GetFreeSceneLevelCount() const;                      // laid pieces that the hero hasn't passed
    bool IsScrollLevel(int id) const;
    void AddReverseRoad(std::vector<int> ids) { reverseRoads = std::move(ids); }
    const std::vector<int>& reverseRoadIds() const { return reverseRoads; }
    bool CheckRoadInScreen(std::string_view tag) const;                             // a laid piece has this tag or name
    std::string_view GetRoadOutScene(const std::vector<std::string>& names) const;  // a random one; if possible one that isn't laid
    static void CreateRoad(NewRoadInfo& info);                                      // notes how many empty pieces its story wants

    // The endless run changes its scene: LoadResourceTrigger starts the swap, and the preloader takes these names in and
    // calls `loaded`.
    std::vector<std::string> newAssertName;
    bool isLoadResourceEvent = false;  // the swap is still to be started
    int newScene = 0;                  // into which it changes now
    void showNewPlace();               // its light and sky; called deep in the tunnel, where little of it is seen
    void loaded();

    void created() override;
    static void describe(Description<RoadManager>& d);

private:
    enum Seen { Skip5, Skip1, Lessons, Story, WeaponLesson, PetLesson, SEEN };
    void showSky();
    void CreateLevelNotLoop(std::vector<NewRoadInfo>& infos);
    void CreateLevelLoop(std::vector<NewRoadInfo>& infos);
    NewRoadInfo nextPiece();
    void drawPiece();
    bool CheckMapConfig(MapConfig& entry);
    void beginSceneChange();
    NewRoadInfo tutorialPiece();
    NewRoadInfo transition();
    NewRoadInfo bossPiece();
    NewRoadInfo normalPiece();
    NewRoadInfo GetNewRoadInfo(const MapConfig& entry);
    std::string_view GetRoadName(const MapConfig& entry) const;
    void chooseSlots();
    void putPickup(NewRoadInfo& info);
    bool first(Seen code);  // true once a run

    static Point GetRoadEndPosition(const RoadUtil& piece);
    static float GetRoadEndDistance(Point position);  // ahead of the hero
    static int CompareSort(Point pos1, Point pos2);   // -1: the first is nearer ahead, else 1

    Ref<MapRandom> mapRandom;
    MapConfig mapConfig;     // the entry that is laid
    int totalRoadCount = 0;  // pieces of one pass over the sequence
    int tutorialCount = 0, protectedBossIndex = 0;
    bool seen[SEEN] = {};
    bool isTutorial = false, isProtectedBoss = false, isWeaponCreated = false;
    bool isLoadResource = false, startLoadResource = false, isLoadResourceEnd = false;
    std::vector<int> reverseRoads;
    struct Slot {
        int at = 0, count = 0;
        bool next() { return ++count == at; }
    };  // every so many pieces
    Slot scroll, skill, reward;
};
