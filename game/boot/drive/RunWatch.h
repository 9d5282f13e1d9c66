#pragma once
#include "engine/scene/Ref.h"

class Player;
class RunBoss;

// What a run costs its player and how long it keeps him waiting, from the step at which somebody begins to watch. Whoever changes a
// level sees by it what the change does.
class RunWatch {
public:
    // Seconds in a row with nothing to strike or to avoid, in the whole run and before a boss. Pauses, entrances and scenes don't count.
    double longestWait = 0, longestWaitAtBoss = 0;
    double watched = 0, busy = 0;  // seconds without pauses and scenes, and how many of them had something to strike or to avoid
    double longestBoss = 0;        // seconds that one of them took, with his entrance and his end
    int moves = 0;                 // lane changes, jumps, slides and blows

    void step(const Player& hero, double now);
    float heartsLost() const;  // the hero's own, all that are left if he dies, or those of his bus: a whole one is worth as many as he has

private:
    void countMoves(const Player& hero);
    void stepBoss(const Player& hero, double passed);

    bool shifting = false, jumping = false, sliding = false, striking = false;
    Ref<RunBoss> boss;
    int hearts = 0, lost = 0;
    float ofBus = 0;
    double last = -1;                                   // game time
    double ofBoss = 0, waiting = 0, waitingAtBoss = 0;  // seconds
};
