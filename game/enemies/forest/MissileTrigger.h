#pragma once
#include "engine/scene/Component.h"

// On the volume of a stone or small plane: the hero is hit by it, and skills destroy it.
class MissileTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<MissileTrigger>& d);
};
