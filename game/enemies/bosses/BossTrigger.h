#pragma once
#include "engine/scene/Component.h"

// On the body of the holiday boss or the toad: skills and the body of a transformed hero hurt it, and so does the super skill.
class BossTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<BossTrigger>& d);
};
