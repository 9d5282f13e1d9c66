/*
 * Moves the run's camera after the hero's head. started() calls Reset(), which stops the
 * following, and then StartRun(), which puts the camera on the head and lets it follow again. Each
 * UpdateFollow() eases the offsets towards the current zone's values plus the target offsets, then
 * moves and turns the camera part of the way. A super skill takes the camera over while it lasts.
 */
#include "game/run/smoothfollow.h"
#include "game/abilities/SkillManager.h"
#include "game/abilities/SuperSkill.h"
#include "game/run/CameraRound.h"
#include "game/run/Player.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Description.h"

static constexpr float OFFSET_RATE = 5;                // share of the way to the wanted offsets, a second
static constexpr float FOLLOW_RATE = 10;               // the same for its place, at the speed of a win
static constexpr int TOUCH_ZONE = 4;

Ref<smoothfollow> smoothfollow::self;

static Point mix(Point a, Point b, float t) { return a + (b - a) * t; }

const CameraAttribute& smoothfollow::curAttribute() const {
    // Levels count from 1: level 2 takes attributes[1]. Level 0, or one beyond the list, falls
    // back to forestAttribute.
    return curLevel >= 1 && std::size_t(curLevel) <= attributes.size() ? attributes[std::size_t(curLevel - 1)] : forestAttribute;
}

void smoothfollow::started() {
    Reset();
    StartRun();
}

void smoothfollow::UpdateFollow(float dt) {
    Player& hero = *Player::self;
    if (!iflook || isCameraFreeMove || !target)
        return;
    if (hero.superSkillStatus > 0) {
        if (SuperSkill::self->CheckRotateCamera()) {
            node().setWorldPosition(SuperSkill::self->GetCameraPosition());
            node().lookAt(SuperSkill::self->m_skillTransform->worldPosition());
        }
        // Leaves even when the skill doesn't rotate the camera, so the camera then stands still
        // and its offsets don't ease.
        return;
    }
    if (isPauseCamera || isStopCamera)
        return;
    easeOffsets(dt);
    const Point head = target->worldPosition(), now = node().worldPosition();
    Point wanted = head + target->ahead() * -curDistance;
    // While a skill waits to be played, the camera keeps its own z and no longer advances along
    // the road.
    if (hero.skillManager->waitPlaySkill)
        wanted = {head.x, head.y, now.z};
    wanted = wanted + target->right() * curShift;
    // Height is damped here by the zone's own rate and once more by the mix below: with both
    // shares at 0.5, a step closes a quarter of the gap.
    wanted.y = now.y + (head.y + curHeight - now.y) * min(curAttribute().heightDamping * dt, 1.0f);

    // At the win speed, with a multiple of 1 and dt = 0.02, this is 0.2; at half that speed it is
    // 0.1. A hero at speed 0 leaves the camera where it is. m_winSpeed must not be zero.
    const float near = min(hero.m_moveSpeed / hero.m_winSpeed * dt * FOLLOW_RATE * hero.speedMultiple, 1.0f);
    const Point place = mix(now, wanted, near);
    lookPosition = mix(lookPosition, head, near);
    node().moveToWorld(place);
    node().turnTo(Turn::towards(lookPosition - place));
}

void smoothfollow::easeOffsets(float dt) {
    const CameraAttribute& zone = curAttribute();
    // At dt = 0.02 this is 0.1, so a gap of 10 shrinks to 9. The cap keeps a long frame from
    // overshooting.
    const float near = min(OFFSET_RATE * dt, 1.0f);
    curHeight = ::mix(curHeight, targetHeight + zone.height, near);
    curDistance = ::mix(curDistance, targetDistance + zone.distance, near);
    curShift = ::mix(curShift, targetShift, near);
}

void smoothfollow::SetCurAttribute(int level) {
    curLevel = level;
    if (Player::self)
        Player::self->curLevel = level;
    ClearTarget();
    // Height and distance jump to the new zone's values, which fit the targets just cleared; the
    // sideways shift still eases back to 0.
    curHeight = curAttribute().height;
    curDistance = curAttribute().distance;
}
void smoothfollow::SetCameraPosition(Ref<Node> to) { target = to; }
void smoothfollow::ClearTarget() { targetShift = targetHeight = targetDistance = 0; }

void smoothfollow::Reset() {
    iflook = false;
    ClearTarget();
    if (startCamera)
        startCamera->clear = Camera::Clear::Sky;
}
void smoothfollow::StartRun() {
    if (!Player::self || !Player::self->m_headTransform)
        return;
    iflook = true;
    isBossAttack = isCameraFreeMove = isPauseCamera = isStopCamera = isForestBoss = false;
    // Starting from 0, the distance grows to the zone's value, so the camera backs away from the
    // head.
    curDistance = curShift = 0;
    target = Player::self->m_headTransform;
    lookPosition = target->worldPosition();
    node().setWorldPosition(lookPosition);
    if (startCamera) {
        startCamera->node().setLocalPosition({});
        startCamera->node().setLocalTurn({});
    }
}

void smoothfollow::ShowWinCamera() {}

void CameraAttribute::describe(Description<CameraAttribute>& d) {
    d.field("distance", &CameraAttribute::distance).field("height", &CameraAttribute::height)
        .field("heightDamping", &CameraAttribute::heightDamping).field("fogColor", &CameraAttribute::fogColor)
        .field("backgroudColor", &CameraAttribute::backgroudColor).field("fogStart", &CameraAttribute::fogStart)
        .field("fogEnd", &CameraAttribute::fogEnd).field("targetFogEnd", &CameraAttribute::targetFogEnd)
        .field("cameraFarValue", &CameraAttribute::cameraFarValue);
}
void smoothfollow::describe(Description<smoothfollow>& d) {
    d.field("zone", &smoothfollow::attributes).field("startCamera", &smoothfollow::startCamera)
        .field("winCamera", &smoothfollow::winCamera);
}
