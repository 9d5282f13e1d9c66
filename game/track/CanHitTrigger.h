#pragma once
#include "engine/scene/Component.h"

// At the start of each piece of road: leads the hero onto its stretch, straight or along a spline.
class CanHitTrigger : public Component {
public:
    bool isProtectedBoss = false;      // the escort's boss comes with this piece
    static void describe(Description<CanHitTrigger>& d);
};
