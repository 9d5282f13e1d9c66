#pragma once
#include "engine/scene/Component.h"

class Model;

// On a plain piece of road: shows the scenery that the level has for the place where the piece is laid, its landmark or other
// surroundings, instead of the piece's own.
class LandmarkSite : public Component {
public:
    Ref<Node> scenery;
    Ref<Model> landmark;

    void enabled() override;
    static void describe(Description<LandmarkSite>& d);
};
