#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/bosses/ClipCues.h"

class Camera;
class ClipPlayer;

// The movie before a player's very first run: the holiday boss drops in, the hero strikes it, and the screen
// flashes white. It needs no input; the hero destroys it at the peak of the flash.
class SpringBossMovie : public Component {
public:
    enum State { STATE_NONE, STATE_ACTION, STATE_QTE, STATE_STAND };

    void Initalization();
    void Logic(float dt);  // the hero does nothing else meanwhile
    bool CheckMovieStart() const { return curState != STATE_NONE; }
    void Reset();  // gives the hero's figure back as it was
    static void describe(Description<SpringBossMovie>& d);

private:
    void startQte();
    void startStand();
    void mountCamera(Node& rig);

    // Set in the template
    std::string actionName, qteName, standName, playerQteName;
    Ref<ClipPlayer> bossAni, cameraActionAni, cameraQteAni;
    Ref<Camera> camera;
    Ref<Node> playerPos;
    std::vector<Ref<Node>> allEffects;
    BossActionEffect bossActionEffect;
    int qteTotalFrame = 1;
    std::vector<int> bossAttackKeyFrme, soundKeyFrame, soundId;
    std::vector<BossEffectInfo> qteEffectInfo;
    Vec3 endCameraPosition, endCameraRotation;

    State curState = STATE_NONE;
    ClipCues cues;
};
