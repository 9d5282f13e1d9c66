#pragma once
#include "engine/scene/Component.h"

// The base of all that a finger can strike in a run: road enemies, bosses, thrown stones. The finger finds
// a volume on the layer "Jump"; the nearest such component above it is struck, once for each stroke.
class Swiped : public Component {
public:
    virtual void OnSwipe(bool isLeft, Point place) = 0;  // the stroke went to the left; where it hit
    virtual bool isWorthABlow() const { return true; }   // false while a blow would be wasted, or would hurt the hero
    // Strikes the nearest thing in the hero's reach that is worth it. Returns false when there is none.
    static bool strikeNearest();
    static void describe(Description<Swiped>& d);
};
