#pragma once
#include "engine/scene/Component.h"

// Wakes the machine above it when the hero comes by: sends "Active" to its parent. On the layer "Marker".
class IdleTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<IdleTrigger>& d);
};
