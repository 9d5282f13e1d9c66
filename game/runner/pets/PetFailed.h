#pragma once
#include "engine/scene/Component.h"

// On the hero. When another pet has taken the place of the one that waited on the road, its lesson is broken
// off; at a point further on the pet then shows its skill unasked.
class PetFailed : public Component {
public:
    Point position;  // where the pet shows its skill
    bool isTutorialFailed = false;
    void Logic(float dt);  // RunDirector calls it in each fixed step
    void Reset() { isTutorialFailed = false; }
    static void describe(Description<PetFailed>& d);
};
