#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"
#include "game/track/RoadData.h"

class Routine;
class RoadUtil;
class SplinePath;
class StreetUtil;

// Lays the road ahead of the hero and takes it back behind him, a piece a frame.
//
// Pieces come in batches: a street, and what follows it; where the street forks, that lies on both branches.
// When the hero reaches the street's marker, the next batch begins at the end of his branch. Two streets are
// laid at most; the older one goes back first. A batch that is requested while another is laid waits its turn.
class MapManager : public Component {
public:
    using ChangeScene = CallBack_Void;

    static Ref<MapManager> self;
    Ref<Node> startPoint;           // where the first piece begins
    Ref<Node> scene;                // laid pieces hang below it
    bool isEnemyCanCreate = false;  // until the level's goal is reached

    void StartInitRoads();                                                            // a run begins
    void TriggerEnd(Node& marker);                                                    // the hero has reached a marker that chooses a branch
    void RecycleAllObstruct();                                                        // the goal is reached: the way to the door is cleared
    void SetChangeScene(ChangeScene callback) { changeScene = std::move(callback); }  // called once, when the next batch is laid
    void HideStartRoad();
    std::vector<Ref<RoadUtil>> piecesOnHisWay() const;  // the laid ones up to the next fork, without forks and untaken branches
    bool forksAhead() const;                            // a fork is laid at which he hasn't chosen yet
    Ref<RoadUtil> pieceAt(Point place) const;           // below it, or the nearest; of two branches the nearer one. Null: none is laid
    Vec3 alongRoad(Point from, float ahead) const;      // see RunRoad
    Point onHisBranch(Point place) const;

    // The steps of laying one piece and of taking it back.
    Ref<RoadUtil> layPiece(const NewRoadInfo& info, Point start, Turn turn);  // null if there is no such piece
    void takeBack(Node& road);
    void ResetEnemyInRoadObject(Node& road, const NewRoadInfo& info);
    static void SetProtectedBoss(RoadUtil& piece, const NewRoadInfo& info);
    static void RecycleEnemys(Node& road);  // takes back the enemies and obstacles of that piece
    static void CreateItem(Node& parent, Vec3 position, std::string_view name);

    void created() override { self = this; }
    static void describe(Description<MapManager>& d);

private:
    struct Place {
        Point at;
        Turn turn;
    };
    Point middleNear(Point place, const Ref<SplinePath>& chosen = {}) const;
    Routine initRoads();
    Routine layWaiting();
    Routine createRoad(Place place);
    Routine recycleOldest();
    static void putItem(RoadUtil& piece, const NewRoadInfo& info);
    static void fillEnemies(RoadUtil& piece, const NewRoadInfo& info);
    void markStop(RoadUtil& piece);

    ChangeScene changeScene;
    std::vector<NewRoadInfo> roadInfos;     // what follows the street that is laid
    std::vector<Ref<StreetUtil>> curRoads;  // oldest first
    std::vector<Place> waiting;             // where further batches begin
    bool laying = false;
    Ref<Node> preStop;  // of a wave-defend level
};
