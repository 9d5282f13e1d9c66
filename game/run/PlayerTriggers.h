#pragma once
#include "game/runner/PlayerPart.h"

// What the hero touches on the road and acts on himself: checkpoints, branches, the mech.
class PlayerTriggers : public PlayerPart {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<PlayerTriggers>& d);

private:
    bool choosesBranch(const Node& marker) const;
    void guideToMech(Node& mech);
};
