#pragma once
#include "engine/scene/Component.h"

// The base of all that a finger can strike in a run: road enemies, bosses, thrown stones. The finger finds
// a volume on the layer "Jump"; the nearest such component above it is struck, once for each stroke.
class Swiped : public Component {
public:
    virtual void OnSwipe(bool isLeft, Point place) = 0;  // the stroke went to the left; where it hit
    static void describe(Description<Swiped>& d);
};
