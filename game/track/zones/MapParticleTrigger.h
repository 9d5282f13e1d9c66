#pragma once
#include "engine/scene/Component.h"

// Plays an effect once, from its start, each time the hero comes by. On the layer "Marker".
class MapParticleTrigger : public Component {
public:
    Ref<Node> particle;
    void volumeEntered(Volume& other) override;
    static void describe(Description<MapParticleTrigger>& d);
};
