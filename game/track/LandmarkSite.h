#pragma once
#include "engine/scene/Component.h"

class Model;

// On a plain piece of road: when the piece is laid where the level's landmark is due, that is shown in place of
// the piece's own scenery.
class LandmarkSite : public Component {
public:
    Ref<Node> scenery;
    Ref<Model> landmark;

    void enabled() override;
    static void describe(Description<LandmarkSite>& d);
};
