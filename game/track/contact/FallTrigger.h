#pragma once
#include "game/track/Hazard.h"

// A pit in which the hero falls to his death. A revival puts the lid on, because he may have been put back close to it. On the
// layer "Marker".
class FallTrigger : public Hazard {
public:
    Ref<Node> lid, warning;  // one of the two is shown
    Pass pass() const override { return isCovered() ? Pass::Anyhow : Pass::Beside; }
    void enabled() override { cover(false); }
    void frameStep(float dt) override;
    void volumeEntered(Volume& other) override;
    static void describe(Description<FallTrigger>& d);

private:
    bool isCovered() const { return lid && lid->active(); }
    void cover(bool on);
};
