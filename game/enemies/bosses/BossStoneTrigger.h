#pragma once
#include "engine/scene/Component.h"

// On the volume of a thrown stone: a skill breaks it, and so does the hero, at the cost of a hit point.
class BossStoneTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<BossStoneTrigger>& d);
};
