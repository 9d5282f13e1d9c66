#pragma once
#include "engine/scene/Ref.h"

class Hero;
class RunBoss;

// What a run costs its player, from the step at which somebody begins to watch: hearts, the time of each boss, and how long
// there is nothing to do before him. Whoever changes a level sees by it what the change does.
class FightWatch {
public:
    double longestBoss = 0;  // seconds, with his entrance and his end
    double longestWait = 0;  // seconds in a row without anything to strike or avoid, where a boss is fought; scenes don't count

    void step(const Hero& hero, double now);
    float heartsLost() const;  // the hero's own, or those of his bus: a whole one is worth all that he has

private:
    void watchBoss(const Hero& hero, double passed);

    Ref<RunBoss> boss;
    int hearts = 0, lost = 0;
    float ofBus = 0;
    double last = -1;                // game time
    double ofBoss = 0, waiting = 0;  // seconds
};
