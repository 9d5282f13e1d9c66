#pragma once
#include "game/track/RoadData.h"
#include "engine/scene/Component.h"

class LevelManager;
class MapRandom;

// Decides which pieces of road are laid next and what each carries, and holds what the run knows of its road.
class RoadManager : public Component {
public:
    static Ref<RoadManager> self;

    // Set in the run scene
    std::vector<std::string> tutorials, scene1, scene2, scene3, scene4, scene5, endlessScene10;        // pieces, by name
    Ref<Node> scene;                                   // laid pieces hang below it
    Ref<Node> exitDoor, skybox;
    Ref<LevelManager> levelManager;

    bool isPlayerProtect = false;                      // lessons: only the taught move works, a death revives at once
    bool isReviveInOldPos = false;                     // the hero revives where he fell
    int roadCount = 0;

    void reset();                                      // for a new run; sets up the level, too
    void generateNextRoad(std::vector<NewRoadInfo>& infos);
    bool CheckLevelLoadOver() const;                   // the road of a finite level is laid
    void ShowAllRoadsSafe();
    void CreateExitDoor();
    void CreateExitDoorInPlayerPos();
    bool IsTutorial() const;                           // saved
    void SetTutorial(bool due);
    const std::vector<std::string>& GetScene(int index) const;         // from 1; above 5 the endless one

    void created() override { self = this; }
    static void describe(Description<RoadManager>& d);
};
