#pragma once
#include "game/track/RoadData.h"
#include "engine/scene/Component.h"

class DefendEnemyManager;
class EnemySquare;
class ExtractObstruct;

// On every piece of road: places the pickups that belong to it and takes them back with it.
class ObjectUtil : public Component {
public:
    Ref<Node> safe;                    // what is shown for two seconds after a revival
    Ref<ExtractObstruct> obstruct;
    Ref<DefendEnemyManager> defend;

    void ShowSkill(const NewRoadInfo& info);
    Ref<Node> CreateSkillIcon(Node& place, int animationId, Ref<EnemySquare> enemies);
    Ref<Node> CreateItemIcon(Node& place);
    void ShowWeaponIcon(int bits, Point place, int animationId, Ref<EnemySquare> enemies);
    void ShowSafe();
    static void describe(Description<ObjectUtil>& d);
};
