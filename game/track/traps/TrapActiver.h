#pragma once
#include "engine/scene/Component.h"

// Wakes a machine elsewhere on the piece when the hero comes by: sends it "Active", each time. On the layer "Marker".
class TrapActiver : public Component {
public:
    Ref<Node> trapObject;
    void volumeEntered(Volume& other) override;
    static void describe(Description<TrapActiver>& d);
};
