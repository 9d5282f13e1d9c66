#pragma once
#include "engine/scene/Component.h"

// Brings the pet's lesson back when the player broke it off.
class PetFailed : public Component {
public:
    Point position;                    // where it goes on
    bool isTutorialFailed = false;
    void Logic(float dt);              // the hero calls it in each fixed step
    void Reset();
    static void describe(Description<PetFailed>& d);
};
