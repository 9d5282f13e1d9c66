#pragma once
#include "engine/scene/Component.h"

// What the hero, the enemies and the things of the road ask of the road as a whole. `RoadManager` is all of it, and lays it.
class RunRoad : public Component {
public:
    static Ref<RunRoad> self;  // the same object as RoadManager::self

    bool isPlayerProtect = false;   // lessons: only the taught move works, a death revives at once
    bool isReviveInOldPos = false;  // the hero revives where he fell
    Ref<Node> skybox;
    virtual void ShowAllRoadsSafe() = 0;  // for the first moments after a revival
    // To the place so far on that lies equally far beside the middle of the road; on a fork, of the branch that the hero has chosen.
    virtual Vec3 alongRoad(Point from, float ahead) const = 0;
    virtual Point onHisBranch(Point place) const = 0;  // what lies on the other branch of a fork, as far along his

    // The same, but where there is no road, as in a battle, straight on in that direction.
    static Vec3 wayOn(Point from, Vec3 direction, float ahead);
    static void advance(Node& thing, float way);  // moves a loose thing so far on, and turns it the way that leads
};
