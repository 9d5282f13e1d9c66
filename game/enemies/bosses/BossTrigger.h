#pragma once
#include "engine/scene/Component.h"

// On a boss's contact volume: skills and the body of a transformed hero hurt it, and so does the super skill.
class BossTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<BossTrigger>& d);
};
