#pragma once
#include "engine/scene/Component.h"
#include "game/track/RoadData.h"

class Routine;
class RoadUtil;
class StreetUtil;

// Lays the road ahead of the hero and takes it back behind him, a piece a frame.
//
// Pieces come in batches: a street, and what follows it; where the street forks, that lies on both branches.
// When the hero reaches the street's marker, the next batch begins at the end of his branch. Two streets are
// laid at most; the older one goes back first. Batches that are asked for while one is laid wait their turn.
class MapManager : public Component {
public:
    static Ref<MapManager> self;
    Ref<Node> startPoint;           // where the first piece begins
    Ref<Node> scene;                // laid pieces hang below it
    bool isEnemyCanCreate = false;  // until the level's goal is reached
    bool changeScene = false;       // the pool changes the scene's things when this batch is laid

    void StartInitRoads();          // a run begins
    void TriggerEnd(Node& marker);  // the hero has reached a marker that chooses a branch
    void RecycleAllObstruct();      // the goal is reached: coins alone show the way to the door
    void created() override { self = this; }
    static void describe(Description<MapManager>& d);

private:
    struct Place {
        Point at;
        Turn turn;
    };
    void HideStartRoad();
    Routine layRoads(bool fromTheStart);
    Routine layBatch(Place place);
    Routine layBranch(Ref<StreetUtil> street, int side);
    Routine recycleOldest();
    Ref<RoadUtil> layPiece(const NewRoadInfo& info, Place& place);  // which moves on to its end; none when there is no such piece
    void ResetEnemyInRoadObject(RoadUtil& piece, const NewRoadInfo& info);
    void putItem(RoadUtil& piece, const NewRoadInfo& info);
    void fillEnemies(RoadUtil& piece, const NewRoadInfo& info);
    void markStop(RoadUtil& piece);
    void takeBack(RoadUtil& piece);

    std::vector<NewRoadInfo> roadInfos;     // what follows the street that is laid
    std::vector<Ref<StreetUtil>> curRoads;  // oldest first
    std::vector<Place> waiting;             // where further batches begin
    bool laying = false;
    Ref<Node> preStop;  // of a wave-defend level
};
