#pragma once
#include "engine/scene/Component.h"

class RoadUtil;

// On every piece of road: what it needs to head a batch. The rest of the batch begins at `side1`, and once
// more at `side2` on a piece where the road forks. Which branch the hero takes is chosen once.
class StreetUtil : public Component {
public:
    struct Branch {
        std::vector<Ref<RoadUtil>> pieces;  // in order
    };
    Ref<Node> side1, side2;
    Branch roads1, roads2;
    bool isStreet = false;  // it heads a batch now

    Branch& branch(int index) { return index == 1 ? roads1 : roads2; }
    bool IsTriggered() const { return chosen; }
    void TriggerRoad(int index) { chosen = &branch(index); }
    const RoadUtil* lastPiece() const;  // of the chosen branch; none when nothing was laid there
    void Reset();
    static void describe(Description<StreetUtil>& d);

private:
    const Branch* chosen = nullptr;
};
