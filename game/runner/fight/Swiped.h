#pragma once
#include "engine/scene/Component.h"

class Volume;

// The base of all that a finger can strike in a run: road enemies, bosses, thrown stones. The finger finds
// a volume on the layer "Jump"; the nearest such component above it is struck, once for each stroke.
class Swiped : public Component {
public:
    virtual void OnSwipe(bool isLeft, Point place) = 0;  // the stroke went to the left; where it hit
    virtual bool isWorthABlow() const { return true; }   // false while a blow would be wasted, or would hurt the hero
    // The volume of the nearest thing in the hero's reach, of all or of those that are worth it. Null when there is none.
    static Ref<Volume> nearest(bool worthABlow = true);
    static bool strikeNearest();  // false when nothing is worth it
    static void strike(const Volume& target);
    static void describe(Description<Swiped>& d);
};
