#pragma once
#include "engine/scene/Component.h"

// The coins that a pet's skill has laid: takes back what the hero has passed.
class PetCoinManager : public Component {
public:
    void Logic(float dt);              // the hero calls it in each fixed step
    void Reset();
    static void describe(Description<PetCoinManager>& d);
};
