#pragma once
#include "engine/scene/Component.h"

// A scarf whose two loose ends hang elsewhere in the scene. Destroying it destroys them too.
class ItemScarf : public Component {
public:
    Ref<Node> bone2, bone3;

    void removed() override;
    static void describe(Description<ItemScarf>& d);
};
