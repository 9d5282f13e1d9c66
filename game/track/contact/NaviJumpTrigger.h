#pragma once
#include "game/track/Hazard.h"

// The edge of a road beside a drop: it throws the hero down, unless the piece shows its safety after a
// revival. On the layer "Marker".
class NaviJumpTrigger : public Hazard {
public:
    Ref<Node> safe;
    Pass pass() const override { return safe && safe->active() ? Pass::Anyhow : Pass::Beside; }
    void volumeEntered(Volume& other) override;
    static void describe(Description<NaviJumpTrigger>& d);
};
