#pragma once
#include "engine/scene/Component.h"
#include "game/track/RoadData.h"

class DefendEnemyManager;
class EnemySquare;
class ExtractObstruct;
class StoryTrigger;

// On every piece of road: places the pickups that belong to it, and takes them back with it.
class ObjectUtil : public Component {
public:
    Ref<Node> other;                // shown again each time the piece is laid; may be null
    Ref<Node> safe;                 // what is shown for two seconds after a revival
    Ref<ExtractObstruct> obstruct;  // the first below, unless the template says otherwise
    Ref<DefendEnemyManager> defend;
    Ref<StoryTrigger> story;  // may be null

    void ShowSkill(const NewRoadInfo& info, int index);
    void CreateReward(Point place);
    void CreateLostItem(Point place, Turn turn);
    Ref<Node> CreateSkillIcon(Node& place, int animationId, Ref<EnemySquare> enemies);
    Ref<Node> CreateItemIcon(Node& place);
    void CreatePetIcon(Point place, int animationId);
    void CreatePet(Point place, int animationId);  // the run's own pet, for its lesson
    void ShowWeaponIcon(int bits, Point place, int animationId, Ref<EnemySquare> enemies);
    void ShowSafe();

    void created() override;
    void enabled() override;
    void disabled() override;
    static void describe(Description<ObjectUtil>& d);

private:
    Ref<Node> put(std::string_view name, Point place, Turn turn = {});  // null if the pool has no such thing
    std::vector<Ref<Node>> pickups;                                     // borrowed from the pool until the piece is hidden
};
