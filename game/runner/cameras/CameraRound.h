#pragma once
#include "engine/scene/Component.h"

class Camera;
class ClipPlayer;
class SplinePath;

// The camera that circles the hero when he has won. It takes over from the follow camera when it is shown, and
// moves along a path around him while he runs to the door; then he strikes his pose. Against the holiday boss
// its clip leads it.
class CameraRound : public Component {
public:
    Ref<SplinePath> controller;  // around the origin; its duration is the orbit's
    Ref<ClipPlayer> cameraAni;
    float joins = 0.6f;             // seconds in which it leaves the follow camera's place
    float petTime = 1;              // seconds into the orbit
    Vec3 petPosition, petRotation;  // the pet's pose from then on, relative to its usual place
    float bgSoundVolume = 0.2f;     // of the music while he celebrates

    void PlayCameraAni();
    void OnPlayWin();           // the hero celebrates; against the holiday boss an event of the clip calls it
    float getDistance() const;  // how far the hero runs meanwhile
    void created() override;
    void enabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<CameraRound>& d);

private:
    void stand();
    Ref<Camera> camera;
    Vec3 fromAway;  // the follow camera, from the hero
    Turn fromTurn;
    float fromView = 60, view = 60;

    float curTime = 0;
    bool isPause = false;
};
