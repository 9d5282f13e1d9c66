#pragma once
#include "engine/scene/Component.h"

class SplinePath;

// At the start of each piece of road: leads the hero onto its stretch, straight or along a spline. It acts where it has a volume,
// on the layer "Marker"; a piece that only goes straight on needs none.
class CanHitTrigger : public Component {
public:
    bool canHit = false;          // on this stretch he dies when something stops him
    bool autoNavigation = false;  // he follows `spline`
    Ref<SplinePath> spline;
    float shift = 20;              // so far beside it at most
    bool isProtectedBoss = false;  // the escort's boss comes with this piece
    void enabled() override;
    void volumeEntered(Volume& other) override;
    static void describe(Description<CanHitTrigger>& d);

private:
    static void callBoss();
};
