#pragma once
#include "engine/scene/Component.h"

// On the giant's body. While he winds up, the super skill hurts him, and so does each cast of a skill, once.
class ProtectedBossTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<ProtectedBossTrigger>& d);
};
