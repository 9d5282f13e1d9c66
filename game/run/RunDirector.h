#pragma once
#include "game/runner/PlayerPart.h"

struct NewRunEvent;

// Directs a run. Its fixed step is that of the whole run: in a fixed order it steps the bus and the boss, skills, the goal and
// its countdown, the hero and the camera. Everything else steps itself and asks the hero. Before each new run it puts the scene
// back as it has to be found. It stands on the hero's node.
class RunDirector : public PlayerPart {
public:
    void created() override;
    void fixedStep(float dt) override;
    static void describe(Description<RunDirector>& d);

private:
    void onNewRun(NewRunEvent& event);
    static void freeze(bool frozen);
    static void standStill(float dt);
    static bool openingHolds();
    static void keepMusic();
    static void countSafeTime(float dt);
    static void countRun(float dt);
    static void move(float dt);
    static void follow(float dt);
};
