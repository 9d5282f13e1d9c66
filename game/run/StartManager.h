#pragma once
#include "engine/scene/Component.h"

class Camera;
class ClipPlayer;
struct WhiteShineMax;

// The opening of a run: shows the hero while the run waits for the start command, puts the chosen hero
// in place, plays the opening clip and hands over to the follow camera. The clip's events call StartMove
// and StartGame; without StartGame the run never begins.
//
// It is on the start road's node, because hiding and showing that road resets the run's counters.
class StartManager : public Component {
public:
    static Ref<StartManager> self;
    std::string defaultName, protectedName;  // opening clips: usual levels; levels with the bus
    Ref<Camera> startCamera;
    Ref<Node> follow;            // carries the follow camera's rig
    bool startAnimation = true;  // until StartGame
    bool isMainMenu = true;      // waits for the start command
    bool isRunStop = false;      // the opening holds the hero in place

    void StartAnimation();  // a run begins
    void StartAction();     // the opening clip
    void ChangePlayer();    // the hero chosen in the menus takes his place
    void DirectStart();     // mounts the present hero again
    void StartMove();
    void StartGame();
    float heroSpeed(float dt);  // while `startAnimation`
    void created() override;
    void enabled() override;
    static void describe(Description<StartManager>& d);

private:
    void showFollowCamera(bool shown);
    void OnWhiteShine(WhiteShineMax& event);
    void beginWay();  // of the camera, from the hero to the place behind him
    void giveWing();
    Ref<ClipPlayer> clips;
    float initFieldOfView = 60;
};
