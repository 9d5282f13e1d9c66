#pragma once
#include "engine/scene/Component.h"
#include "game/track/RoadData.h"

class RoadUtil;
class Routine;

// On every piece of road: what it needs to head a batch. The rest of the batch begins at `side1`, and once
// more at `side2` on a piece where the road forks. Which branch the hero takes is chosen once.
class StreetUtil : public Component {
public:
    using Branch = std::vector<Ref<RoadUtil>>;

    Ref<RoadUtil> myRoadUtil;
    Ref<Node> side1, side2;
    Branch roads1, roads2;
    bool isStreet = false;  // it heads a batch now

    // Both take a frame for each piece. `infos` must live until the routine has ended.
    Routine createNextRoad(const std::vector<NewRoadInfo>& infos);
    Routine recycleRoads();

    void TriggerRoad(int index) { chosen = index == 1 ? 1 : 2; }
    bool IsTriggered() const { return chosen != 0; }
    const Branch& curRoads() const { return chosen == 2 && side2 ? roads2 : roads1; }  // the first until he has chosen
    bool CheckCurRoads() const;                                                        // the chosen branch has a piece
    // Where the chosen branch ends. An empty one ends where it begins.
    Point GetEndLocation() const { return end().worldPosition(); }
    Turn GetEndRotation() const { return end().worldTurn(); }

    void created() override;
    static void describe(Description<StreetUtil>& d);

private:
    const Node& end() const;
    static Routine layBranch(const std::vector<NewRoadInfo>& infos, Ref<Node> from, Branch& branch);

    int chosen = 0;  // 1 or 2; 0 until the hero reaches a marker
};
