#pragma once
#include "engine/scene/Component.h"

// How many objects a play of a skill lets go, and the seconds between two.
struct SkillVolley {
    int count = 1;
    float interval = 0;
};

// The base of the components that drive a skill's object. It stands on the object or below it, starts when that is shown, and
// returns it to its pool in the end; the skill is over when all its objects are gone. It works in a battle, too.
class SkillObject : public Component {
public:
    virtual SkillVolley volley(SkillVolley asked) const { return asked; }  // the pet's attack has numbers of its own
    void Recycle();                                                        // the whole object goes back to the run's pool or the battle's
    static void PlayParticle(Node& part);                                  // restarts all its particles
    static void describe(Description<SkillObject>& d);

protected:
    static bool paused();                            // the run stands still
    static float stride(float moveSpeed, float dt);  // of one fixed step: as far as the hero, and faster by that much
};
