#pragma once
#include "engine/scene/Component.h"
#include "game/basics/Holds.h"

class Camera;
class CameraGlide;
class CameraRound;
class Haze;

enum class CameraPause {
    CloseUp,  // of a pickup
    Stop,     // the hero stands to fight, and has not left his post as a giant
    Lesson,   // he stands until he has struck what waits before him
    Pose      // a boss is seen from a place of its own
};

// How the run is seen in one kind of place. Touch mode is on roads with enemies.
struct CameraAttribute {
    float distance = 45, height = 15;  // behind and above the hero's head point
    float heightDamping = 50;          // lower, and the horizon swings with each jump
    Colour fogColor, backgroudColor;   // those of the place's haze
    float fogStart = 0, fogEnd = 950, targetFogEnd = 950;
    float cameraFarValue = 1200;
    static void describe(Description<CameraAttribute>& d);
};

// The camera behind the hero. He moves it at the end of each of his fixed steps. Forks, bends and other places lead it
// aside by the three target offsets, which it follows softly; the next place, or a change of zone, replaces them. While
// the hero does something that has a view of its own (PlayerView), that one holds.
class smoothfollow : public Component {
public:
    static Ref<smoothfollow> self;
    std::vector<CameraAttribute> attributes;  // of zones 1 to 4 …
    CameraAttribute forestAttribute;          // of all other zones
    Ref<Camera> startCamera;                  // the camera on the rig
    Ref<CameraGlide> glide;                   // above that one
    Ref<CameraRound> winCamera;
    Ref<Haze> fog;          // of fog zones; the theme's haze is there beside them
    float fogSpeed = 1;     // share of the way to a zone's final fog, a second
    float extraHeight = 0;  // degrees by which it looks further down in touch mode
    Ref<Node> target;
    float targetShift = 0, targetHeight = 0, targetDistance = 0;  // those that hold now; only read them
    float curFogEnd = 0;
    int curLevel = 6;
    bool isCameraFreeMove = false;  // another component moves it
    Holds<CameraPause> pauses;
    bool isStopCamera = false;  // stays where it is until the next run or revival
    bool isBossAttack = false;
    bool isForestBoss = false, isForestBossDead = false;

    bool isPauseCamera() const { return bool(pauses); }  // it is held. The hero stands still, too
    const CameraAttribute& curAttribute() const;
    void UpdateFollow(float dt);
    void SetCurAttribute(int level);      // 4: touch mode, 6: usual
    void SetTouchMode(bool touch);        // the zone, and how wide it sees
    void takeColours(const Haze& place);  // for the fog of all zones
    void SetCameraPosition(Ref<Node> target);
    bool CheckCameraPosition(const Node& node) const { return target.get() == &node; }
    void SetTarget(Vec3 offsets);  // of a place: aside, up and back
    void ClearTarget();
    Vec3 placeTarget() const { return ofPlace; }
    void chooseTarget();            // the hero's views have changed
    void holdAt(const Node& view);  // pauses the camera in that pose
    bool isInPose() const { return pauses.has(CameraPause::Pose); }
    void Reset();
    void StartRun();        // stands behind the hero at once
    void moveBy(Vec3 way);  // at once, as the hero has been moved
    void fallBy(Vec3 way);  // in this step, as he falls
    void ShowWinCamera();   // circles the hero, who runs on to the door
    void created() override;
    void started() override;
    void lateStep(float dt) override;
    static void describe(Description<smoothfollow>& d);

private:
    bool moves() const;
    float missingSpeed() const;
    void stepRig(float dt);
    void stepPose(float near);  // a share of the way to the wanted lead
    void easeOffsets(float dt);
    Vec3 ofPlace;
    float curHeight = 0, curDistance = 0, curShift = 0;
    Point lookPosition;  // eased, too
    bool iflook = false;
    Point pose;
    Vec3 poseLead;
};
