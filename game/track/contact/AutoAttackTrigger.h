#pragma once
#include "engine/scene/Component.h"

// Lets the hero strike by himself when he comes to it. On the layer "Marker".
class AutoAttackTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<AutoAttackTrigger>& d);
};
