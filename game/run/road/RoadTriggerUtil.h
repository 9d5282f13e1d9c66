#pragma once
#include "engine/scene/Component.h"

// On the marker at a piece's end: the piece counts as passed once the hero is there. Choosing a branch
// switches the marker's volume off; it is on again when the piece is laid anew.
class RoadTriggerUtil : public Component {
public:
    void enabled() override;
    void volumeEntered(Volume& other) override;
    static void describe(Description<RoadTriggerUtil>& d);
};
