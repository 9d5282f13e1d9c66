#include "game/runner/skills/SuperSkill.h"
#include "engine/scene/Description.h"
#include "game/basics/RunLevel.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/CameraGlide.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/MechModelControl.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/MountControl.h"
#include "game/runner/pets/PetControl.h"
#include "game/runner/skills/SkillManager.h"
#include <utility>

static constexpr float CLOSE_VIEW = 90;      // degrees
static constexpr int TURNS = 1, SWEEPS = 2;  // of the hero's superSkillStatus

static constexpr int SALVO = 8;  // shots of the mech's gun
static constexpr float SALVO_INTERVAL = 0.16f;

Ref<SuperSkill> SuperSkill::self;

static void placePet(Vec3 position, Vec3 degrees) {
    const Player& hero = *Player::self;
    if (PetControl* const pet = hero.shownPet(); pet && pet->node().parent() == hero.petPoint) {
        pet->node().setLocalPosition(position);
        pet->node().setLocalDegrees(degrees);
    }
}

// --- The start ---

bool SuperSkill::CheckUseSuperSkill() const {
    const Player& h = hero();
    return h.superSkillStatus == 0 && !h.hasFlyEnemy && !smoothfollow::self->isCameraFreeMove && !SkillManager::heroIsHeld(false);
}

void SuperSkill::RotateIn(float far) { RotateIn1(far, false); }
void SuperSkill::RotateInByMech(float far) {
    if (RotateIn1(far, true))
        hero().OnEnterMech();
}

bool SuperSkill::RotateIn1(float far, bool byMech) {
    if (phase != Phase::None)
        return false;
    Player& h = hero();
    ModelControl& model = *h.modelControl;
    inMech = byMech;
    distance = far < 0 ? skillMove.distance : far;
    SetPlayTime();
    saved.attackDistance = h.attackDistance;

    h.skillManager->Reset();
    model.ResetPlayerHurt();
    model.PlayStand();
    GameConfig::StopParticle(h.accelerateEffect);
    GameConfig::gameInterface->ShowUIGameRun(false);
    darken();
    m_objectMechSprite->setActive(inMech);
    enter(Phase::TurnIn);
    smoothfollow::self->UpdateFollow(0);  // At once: on its way there in the next step it would show him small.
    return true;
}

static float poseLength() {
    const ModelControl& model = *Player::self->modelControl;
    return model.length(model.of(model.selectedName));
}
void SuperSkill::SetPlayTime() { playTime = max(totalTime - poseLength(), 0.0f); }

void SuperSkill::enter(Phase next) {
    phase = next;
    time = 0;
    hero().superSkillStatus = next == Phase::None ? 0 : CheckRotateCamera() ? TURNS : SWEEPS;
}

// --- The camera ---

// During the close-up the camera sees only the layer of hero, pet and mech, and the lights that belong to them.
void SuperSkill::darken() {
    const Node& rig = smoothfollow::self->node();
    Camera& camera = *smoothfollow::self->startCamera;
    saved.layers = camera.layers;
    saved.clear = camera.clear;
    saved.background = camera.background;
    saved.place = rig.worldPosition();
    saved.turn = rig.worldTurn();

    const int own = hero().node().layer();
    for (const Ref<Node>& seen : {hero().m_playerContainer, hero().petPoint, cameraBG, buffEffect})
        seen->setLayer(own);
    camera.layers &= 1u << own;
    camera.clear = Camera::Clear::Colour;
    camera.background = {0, 0, 0, 1};
    camera.fieldOfView = CLOSE_VIEW;
    camera.node().setLocalPosition({});
    camera.node().setLocalTurn({});
    cameraBG->setParent(camera.node());
    cameraBG->setActive(true);
    if (!inMech)  // there it hides
        placePet(petPosition, petRotation);
}

void SuperSkill::lighten() {
    Camera& camera = *smoothfollow::self->startCamera;
    camera.layers = saved.layers;
    camera.clear = saved.clear;
    camera.background = saved.background;
    camera.fieldOfView = smoothfollow::self->glide->view;  // where it was still gliding to, too
    smoothfollow::self->node().setWorldPosition(saved.place);
    smoothfollow::self->node().setWorldTurn(saved.turn);
    for (const Ref<Node>& effect : {cameraBG, backGround, yijibisha, m_objectMechSprite, buffEffect})
        effect->setActive(false);
    placePet({}, {});
}

float SuperSkill::GetPercent() const { return phase == Phase::TurnIn ? max(1 - time / rotateInTime, 0.0f) : min(time / rotateOutTime, 1.0f); }

Point SuperSkill::GetCameraPosition() const {
    const Node& middle = inMech ? *m_skillMechTransform : *m_skillTransform;
    const Vec3 away = middle.worldTurn() * Turn::about({0, 1, 0}, GetPercent() * 180) * Vec3{0, 0, inMech ? radiusMech : radius};
    return middle.worldPosition() + (away + Vec3{0, inMech ? heightMech : height, 0});
}

// --- Its course ---

void SuperSkill::fixedStep(float dt) {
    if (phase == Phase::None)
        return;
    if (hero().m_playerState == PlayerState::dead)
        return Reset();
    if (hero().CheckGameUIPause())
        return;
    const float before = std::exchange(time, time + dt);
    if (phase == Phase::TurnIn)
        turnIn(before);
    else if (phase == Phase::TurnOut)
        turnOut();
    else if (phase == Phase::Sweep)
        inMech ? SuperSkillAttackEnemy1() : SuperSkillAttackEnemy();
    else
        shoot(dt);
}

void SuperSkill::turnIn(float before) {
    backGround->setActive(GetPercent() <= 0.5f);
    buffEffect->setActive(time >= buffTime);
    yijibisha->setActive(!inMech && time >= wordTime);
    if (time <= playTime)
        return;
    if (before <= playTime)
        inMech ? RoateInEndMech() : RotateInEnd();
    if (time >= max(rotateInTime, playTime) + delay)
        RotateOut();
}
// The hero strikes his pose, and the camera waits so that it is back when the pose ends.
void SuperSkill::RotateInEnd() {
    ModelControl& model = *hero().modelControl;
    model.PlayAndQueue(model.of(model.selectedName), model.of(model.standName));
    delay = max(poseLength() - rotateOutTime - timeOffset, 0.0f);
}
void SuperSkill::RoateInEndMech() { delay = m_fdelayMeskill; }

void SuperSkill::RotateOut() {
    for (const Ref<Node>& effect : {yijibisha, buffEffect})
        effect->setActive(false);
    enter(Phase::TurnOut);
}

void SuperSkill::turnOut() {
    backGround->setActive(GetPercent() < 0.5f);
    if (time >= rotateOutTime)
        inMech ? RotateOutEndMech() : RotateOutEnd();
}

void SuperSkill::RotateOutEnd() {
    const Player& h = hero();
    lighten();
    blow().parent()->setWorldPosition(h.roadAhead(0));
    blow().setLocalPosition({});
    blow().setActive(true);
    swept = 0;
    enter(Phase::Sweep);
}
void SuperSkill::RotateOutEndMech() {
    RotateOutEnd();
    skillMechEffect->setActive(true);
    hero().m_mechContainer->componentBelow<MechModelControl>()->PlaySkill();
}

// Moves the blow along the road. It stays at the end for one more step, so that it meets what stands there; then this returns false.
bool SuperSkill::sweep() {
    const bool moves = swept < distance;
    if (moves) {
        swept = min(skillMove.startSpeed * time + skillMove.accelerate * time * time / 2, distance);
        blow().moveToWorld(hero().roadAhead(swept));
    }
    return moves;
}
void SuperSkill::SuperSkillAttackEnemy() {
    if (!sweep())
        PlayOver();
}
// His rockets hit enemies only within his reach: for them that is as far as the blow went.
void SuperSkill::SuperSkillAttackEnemy1() {
    if (sweep())
        return;
    blow().setActive(false);
    if (float& reach = hero().attackDistance; reach >= 0)
        reach = max(reach, distance);
    mechGun->OnStart(SALVO, SALVO_INTERVAL);
    enter(Phase::Shoot);
}
void SuperSkill::shoot(float dt) {
    mechGun->Logic(dt);
    if (time >= m_FDelayShoot)
        PlayOver();
}

// --- The end ---

void SuperSkill::PlayOver() {
    Reset();
    if (!level().IsDefendLevelAll())
        hero().modelControl->playRun();
    GameConfig::gameInterface->ResetDatas();
    GameConfig::gameInterface->SetEffectionActive(false);
}

void SuperSkill::Reset() {
    if (phase == Phase::None)
        return;
    if (CheckRotateCamera())
        lighten();
    blow().setActive(false);
    skillMechEffect->setActive(false);
    if (inMech)
        hero().OnOutMech();
    hero().attackDistance = saved.attackDistance;
    enter(Phase::None);
    if (!hero().isRestart)
        GameConfig::gameInterface->ShowUIGameRun(true);
}

void SkillMove::describe(Description<SkillMove>& d) { FIELDS(d, startSpeed, accelerate, distance); }
void SuperSkill::describe(Description<SuperSkill>& d) {
    using T = SuperSkill;
    d.child("middle", &T::m_skillTransform);
    d.child("mechMiddle", &T::m_skillMechTransform);
    CHILDREN(d, cameraBG, backGround);
    d.child("word", &T::yijibisha);
    d.child("mechWord", &T::m_objectMechSprite);
    d.child("buff", &T::buffEffect);
    d.child("mechEffect", &T::skillMechEffect);
    d.child("gun", &T::mechGun);
    d.child("blow", &T::skillCollider);
    d.child("mechBlow", &T::skillColliderMech);
    FIELDS(d, radius, height, radiusMech, heightMech, totalTime, rotateInTime, rotateOutTime, timeOffset, buffTime, wordTime, skillMove, petPosition,
           petRotation);
}
