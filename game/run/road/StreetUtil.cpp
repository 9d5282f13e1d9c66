/*
 * Lays the road that follows a head piece and takes it back, one piece a frame. Each branch is a
 * list that layBranch() fills from its side marker and recycleRoads() empties from the front,
 * first roads1, then roads2. The chosen branch decides which list and end the queries use.
 */
#include "game/run/road/StreetUtil.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "game/run/road/MapManager.h"
#include "game/run/road/RoadUtil.h"

void StreetUtil::created() { myRoadUtil = node().component<RoadUtil>(); }

Routine StreetUtil::createNextRoad(const std::vector<NewRoadInfo>& infos) {
    isStreet = true;
    AWAIT(nextFrame());
    AWAIT(layBranch(infos, side1, roads1));
    if (side2)
        AWAIT(layBranch(infos, side2, roads2));
}

Routine StreetUtil::layBranch(const std::vector<NewRoadInfo>& infos, Ref<Node> from, Branch& branch) {
    for (const NewRoadInfo& info : infos)
        if (const Ref<RoadUtil> piece = MapManager::self->layPiece(info, from->worldPosition(), from->worldTurn())) {
            branch.push_back(piece);
            // Each piece begins where the last laid one ends; if layPiece() gives none, the next
            // is tried at the same spot.
            from = piece->m_end;
            AWAIT(nextFrame());
        }
}

// A piece leaves its list before it goes back, so that a new run can take over at any frame.
Routine StreetUtil::recycleRoads() {
    chosen = 0;
    isStreet = false;
    while (!roads1.empty() || !roads2.empty()) {
        Branch& branch = roads1.empty() ? roads2 : roads1;
        const Ref<RoadUtil> piece = branch.front();
        branch.erase(branch.begin());
        MapManager::self->takeBack(piece->node());
        AWAIT(nextFrame());
    }
    AWAIT(nextFrame());
}

bool StreetUtil::CheckCurRoads() const { return IsTriggered() && !curRoads().empty(); }

const Node& StreetUtil::end() const {
    if (!curRoads().empty())
        return *curRoads().back()->m_end;
    // Choice 2 counts only where there is a side2; otherwise the first branch answers.
    return chosen == 2 && side2 ? *side2 : *side1;
}

void StreetUtil::describe(Description<StreetUtil>& d) { FIELDS(d, side1, side2); }
