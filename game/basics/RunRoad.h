#pragma once
#include "engine/scene/Component.h"

// What the hero, the enemies and the things of the road ask of the road as a whole. `RoadManager` is all of it, and lays it.
class RunRoad : public Component {
public:
    static Ref<RunRoad> self;  // the same object as RoadManager::self

    bool isPlayerProtect = false;   // lessons: only the taught move works, a death revives at once
    bool isReviveInOldPos = false;  // the hero revives where he fell
    int placesPassed = 0;           // by the endless run, since it began
    Ref<Node> skybox;
    virtual void ShowAllRoadsSafe() = 0;                        // for the first moments after a revival
    virtual Vec3 alongRoad(Point from, float ahead) const = 0;  // to the place so far on that lies equally far beside the middle of the road

    // Moves a loose thing so far along the road and turns it the way that leads; straight on where there is none, as in a battle.
    static void advance(Node& thing, float way);
};
