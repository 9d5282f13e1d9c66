#pragma once
#include "engine/draw/Camera.h"
#include "game/runner/PlayerPart.h"

class MountControl;

// How the blow of the super skill sweeps the road.
struct SkillMove {
    float startSpeed = 120, accelerate = 500, distance = 650;
    static void describe(Description<SkillMove>& d);
};

// The hero's one-hit kill: the world stands still, the camera turns about him in the dark while he strikes his
// pose, then a blow sweeps the road. He may do it from the mech. His `superSkillStatus` tells how far it is.
// A start while one plays does nothing; it waits with the screens' pause, and ends when he dies.
class SuperSkill : public PlayerPart {
public:
    static Ref<SuperSkill> self;
    Ref<Node> m_skillTransform;  // what its camera looks at, and turns about

    void RotateIn(float distance);  // −1: as far as usual
    void RotateInByMech(float distance);
    bool CheckUseSuperSkill() const;  // it may start now
    void Reset();                     // ends it wherever it is, and takes back all it changed
    bool CheckRotateCamera() const { return phase == Phase::TurnIn || phase == Phase::TurnOut; }  // it places the camera
    Point GetCameraPosition() const;
    float GetPercent() const;  // of the half circle: 0 before him, 1 behind

    void created() override { self = this; }
    void fixedStep(float dt) override;
    static void describe(Description<SuperSkill>& d);

private:
    enum class Phase { None, TurnIn, TurnOut, Sweep, Shoot };
    bool RotateIn1(float distance, bool byMech);
    void SetPlayTime();
    void enter(Phase next);
    void darken();
    void lighten();
    void turnIn(float before);  // the time of the step before
    void RotateInEnd();
    void RoateInEndMech();
    void RotateOut();
    void turnOut();
    void RotateOutEnd();
    void RotateOutEndMech();
    bool sweep();                   // false: the blow has reached its end
    void SuperSkillAttackEnemy();   // one step of the hero's blow
    void SuperSkillAttackEnemy1();  // one step of the mech's blow
    void shoot(float dt);
    void PlayOver();
    Node& blow() const { return inMech ? *skillColliderMech : *skillCollider; }

    // Set in the template
    Ref<Node> m_skillMechTransform;  // the middle of the camera's circle about the mech
    float radius = 18, height = 2, radiusMech = 34, heightMech = 6;
    Ref<Node> cameraBG;                                   // goes with the camera, and holds the next three
    Ref<Node> backGround, yijibisha, m_objectMechSprite;  // rays behind him; the words of the one kind and of the other
    Ref<Node> buffEffect, skillMechEffect;
    Ref<MountControl> mechGun;                   // below the mech's effect; it fires while he stays in the mech after the blow
    Ref<Node> skillCollider, skillColliderMech;  // the blows, tagged "SuperSkill"; their parent is put on the road's middle
    float totalTime = 2.3f;                      // seconds from the start to the end of his pose
    float rotateInTime = 0.6f, rotateOutTime = 0.4f;
    float timeOffset = 0;  // the camera is back so long before the pose ends
    float buffTime = 0.3f, wordTime = 0.8f;
    float m_fdelayMeskill = 2, m_FDelayShoot = 2;  // the mech is looked at so long; and he stays in it so long after its blow
    SkillMove skillMove;
    Vec3 petPosition, petRotation;  // where the pet poses

    Phase phase = Phase::None;
    bool inMech = false;
    float time = 0;      // in this phase
    float playTime = 0;  // when his pose begins
    float delay = 0;     // how long the camera rests on him after that
    float distance = 0;  // that its blow goes
    float swept = 0;     // so far
    struct {             // what it puts back afterwards
        unsigned layers = 0;
        Camera::Clear clear = Camera::Clear::Sky;
        Colour background;
        float attackDistance = 0;
        Point place;
        Turn turn;
    } saved;
};
