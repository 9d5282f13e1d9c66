#pragma once
#include "engine/scene/Component.h"

// Below a toy plane: the hero's coming starts it. On the layer "Marker".
class PlaneFlyTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<PlaneFlyTrigger>& d);
};
