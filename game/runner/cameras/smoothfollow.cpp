#include "game/runner/cameras/smoothfollow.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Haze.h"
#include "engine/draw/Model.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "game/basics/RunLevel.h"
#include "game/basics/RunRoad.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerView.h"
#include "game/runner/cameras/CameraGlide.h"
#include "game/runner/cameras/CameraRound.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/skills/SkillManager.h"
#include "game/runner/skills/SuperSkill.h"
#include <utility>

static constexpr float OFFSET_RATE = 5;   // share of the way to the wanted offsets, a second
static constexpr float SETTLED = 0.1f;    // so near to them it stands still
static constexpr float FOLLOW_RATE = 10;  // the same for its place, at the speed of a win
static constexpr int TOUCH_ZONE = 4, USUAL_ZONE = 6;
static constexpr float OVER_THE_BOSS = 80;
static constexpr float TOUCH_VIEW = 90, USUAL_VIEW = 60;  // degrees

Ref<smoothfollow> smoothfollow::self;

static Point mix(Point a, Point b, float t) { return a + (b - a) * t; }

const CameraAttribute& smoothfollow::curAttribute() const {
    return curLevel >= 1 && std::size_t(curLevel) <= attributes.size() ? attributes[std::size_t(curLevel - 1)] : forestAttribute;
}

void smoothfollow::created() {
    self = this;
    glide = startCamera->node().componentAbove<CameraGlide>();
}

void smoothfollow::started() {
    Reset();
    StartRun();
}

// The share of its way that the rig moves in this time. It keeps up with a faster hero.
static float followShare(float dt) {
    const Player& hero = *Player::self;
    return min(hero.m_moveSpeed / hero.m_winSpeed * dt * FOLLOW_RATE * hero.speedMultiple, 1.0f);
}

// The camera lags behind a running hero. It keeps that distance behind one who stands before a paused camera, and behind one who is
// a giant or flies, whose speed is the same in every level. This is by how much he is slower than the level's hero.
float smoothfollow::missingSpeed() const {
    const Player& hero = *Player::self;
    if (isPauseCamera())
        return hero.pace();
    const bool ownSpeed = ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED) || hero.wingControl->CheckWingType(WING_RUSH);
    return ownSpeed ? hero.pace() - hero.curSpeed / Stage::FIXED_STEP : 0;
}

void smoothfollow::UpdateFollow(float dt) {
    Player& hero = *Player::self;
    if (!iflook || !target)
        return;
    if (isCameraFreeMove)
        return glide->end();
    if (hero.superSkillStatus > 0) {
        glide->end();
        if (SuperSkill::self->CheckRotateCamera()) {
            const Point place = SuperSkill::self->GetCameraPosition();
            node().moveToWorld(place);
            node().turnTo(Turn::towards(SuperSkill::self->m_skillTransform->worldPosition() - place));
        }
        return;
    }
    stepRig(dt);
    if (!isStopCamera)
        glide->follow(dt);
}

void smoothfollow::stepRig(float dt) {
    const Player& hero = *Player::self;
    if (!isInPose() && (isStopCamera || !moves()))
        return;
    easeOffsets(dt);
    if (isInPose())
        return stepPose(min(OFFSET_RATE * dt, 1.0f));
    const float near = followShare(dt);
    const float trail = missingSpeed() * dt * (1 / near - 1);
    const Point head = target->worldPosition() + hero.node().ahead() * -trail, now = node().worldPosition();
    Point wanted = head + target->ahead() * -curDistance;
    if (hero.skillManager->waitPlaySkill)
        wanted = {head.x, head.y, now.z};
    wanted = wanted + target->right() * curShift;
    wanted.y = now.y + (head.y + curHeight - now.y) * min(curAttribute().heightDamping * dt, 1.0f);

    const Point place = mix(now, wanted, near);
    lookPosition = mix(lookPosition, head, near);
    node().moveToWorld(place);
    const Turn look = Turn::towards(lookPosition - place);
    node().turnTo(hero.isEnemyRoadTouchMode ? Turn::about({1, 0, 0}, extraHeight) * look : look);
}

// A paused camera stands still once it is in its place. The pause may have come in the wide view of a giant or a flight, or
// the hero may become a giant where he stands: then the camera moves there first.
bool smoothfollow::moves() const {
    const Player& hero = *Player::self;
    const CameraAttribute& zone = curAttribute();
    const Vec3 way{targetShift - curShift, targetHeight + zone.height - curHeight, targetDistance + zone.distance - curDistance};
    return !isPauseCamera() || (!hero.isWaveCameraMove && length(way) > SETTLED);
}

void smoothfollow::easeOffsets(float dt) {
    const CameraAttribute& zone = curAttribute();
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
    curHeight = curAttribute().height + targetHeight;
    curDistance = curAttribute().distance + targetDistance;
    // The road shows or hides the sky's node for a whole level; zones 1 to 3, which lie indoors, switch its model off.
    if (const Ref<Node> sky = RunRoad::self ? RunRoad::self->skybox : nullptr)
        sky->eachBelow<Model>([level](Model& model) { model.switchOn(level < 1 || level >= TOUCH_ZONE); });
}

// By night, fog of the day's colour would make white shapes of all that stands before the dark sky.
void smoothfollow::takeColours(const Haze& place) {
    for (CameraAttribute& zone : attributes)
        zone.fogColor = zone.backgroudColor = place.colour;
    forestAttribute.fogColor = forestAttribute.backgroudColor = place.colour;
}

void smoothfollow::SetCameraPosition(Ref<Node> to) { target = to; }
void smoothfollow::SetTarget(Vec3 offsets) {
    ofPlace = offsets;
    chooseTarget();
}
void smoothfollow::chooseTarget() {
    const Vec3* const view = Player::self && Player::self->view ? Player::self->view->offsets() : nullptr;
    const Vec3 now = view ? *view : ofPlace;
    targetShift = now.x;
    targetHeight = now.y;
    targetDistance = now.z;
}
void smoothfollow::ClearTarget() { SetTarget({}); }

void smoothfollow::holdAt(const Node& view) {
    pauses.hold(CameraPause::Pose);
    pose = view.worldPosition();
    node().setWorldTurn(view.worldTurn());
    stepPose(1);
}

// A giant would fill the picture there. So the hero's views lead it aside, up and back from a pose, too. One who has left his post
// runs on behind the boss, and is seen over its head. Then he leaps back, and so does the camera.
void smoothfollow::stepPose(float near) {
    const Vec3* const view = Player::self->view->offsets();
    Vec3 lead = view ? *view : Vec3{};
    if (Player::self->isAwayFromPost())
        lead.y += OVER_THE_BOSS;
    else if (poseLead.y > OVER_THE_BOSS / 2)
        near = 1;
    poseLead = poseLead + (lead - poseLead) * near;
    const Node& hero = Player::self->node();
    const Point place = pose + (hero.right() * poseLead.x + hero.up() * poseLead.y + hero.ahead() * -poseLead.z);
    near < 1 ? node().moveToWorld(place) : node().setWorldPosition(place);
}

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
    isBossAttack = isCameraFreeMove = isStopCamera = isForestBoss = false;
    pauses.clear();
    curDistance = curShift = 0;
    target = Player::self->m_headTransform;
    lookPosition = target->worldPosition();
    node().setWorldPosition(lookPosition);
    if (startCamera) {
        startCamera->node().setLocalPosition({});
        startCamera->node().setLocalTurn({});
        glide->end();
        startCamera->fieldOfView = glide->view;
    }
}

void smoothfollow::moveBy(Vec3 way) {
    node().setWorldPosition(node().worldPosition() + way);
    lookPosition = lookPosition + way;
}

void smoothfollow::fallBy(Vec3 way) {
    node().move(way);
    lookPosition = lookPosition + way;
}

void smoothfollow::SetTouchMode(bool touch) {
    SetCurAttribute(touch ? TOUCH_ZONE : USUAL_ZONE);
    const float view = touch ? TOUCH_VIEW : USUAL_VIEW;
    if (std::exchange(glide->view, view) != view)
        glide->begin();
}

void smoothfollow::ShowWinCamera() {
    Node& rig = *Player::self->winCamera;
    if (const Ref<Camera> camera = rig.componentBelow<Camera>())
        camera->farthest = startCamera->farthest;
    startCamera->node().setActive(false);
    rig.setActive(true);
    if (RunLevel::self->IsSpringBossLevel())
        winCamera->PlayCameraAni();
    Player::self->showHimself();
}

// The fog is on as long as the hero is in a foggy zone.
void smoothfollow::lateStep(float dt) {
    const bool foggy = Player::self && Player::self->isFogMode;
    if (!fog || (!foggy && !fog->on()))
        return;
    fog->switchOn(foggy);
    if (!foggy)
        return;
    const CameraAttribute& zone = curAttribute();
    const float near = min(dt * fogSpeed, 1.0f);
    curFogEnd = ::mix(curFogEnd, zone.targetFogEnd, near);
    fog->start = zone.fogStart;
    fog->end = curFogEnd;
    fog->colour = zone.fogColor;
    startCamera->background = zone.backgroudColor;
    startCamera->farthest = zone.cameraFarValue;
}

void CameraAttribute::describe(Description<CameraAttribute>& d) {
    FIELDS(d, distance, height, heightDamping, fogColor, backgroudColor, fogStart, fogEnd, targetFogEnd, cameraFarValue);
}
void smoothfollow::describe(Description<smoothfollow>& d) {
    d.field("zone", &smoothfollow::attributes);
    d.field("usual", &smoothfollow::forestAttribute);
    FIELDS(d, startCamera, winCamera, fog, fogSpeed, extraHeight);
}
