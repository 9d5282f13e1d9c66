#pragma once
#include "engine/scene/Component.h"

// Shows effects when something enters its volume.
class RenderUtil : public Component {
public:
    std::vector<Ref<Node>> fxObjs;
    void volumeEntered(Volume& other) override;
    static void describe(Description<RenderUtil>& d);
};
