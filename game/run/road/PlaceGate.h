#pragma once
#include "engine/scene/Component.h"
class Text3D;

// On the transition piece of the endless run. Before the first of a tunnel it shows a gate with the name of the place to which the
// tunnel leads.
class PlaceGate : public Component {
public:
    void enabled() override;
    static void describe(Description<PlaceGate>& d);

private:
    Ref<Node> gate;
    Ref<Text3D> word;
};
