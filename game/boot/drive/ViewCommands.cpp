/*
 * Reports the state of a run as one JSON object for comparison, and revives the hero on demand.
 * The report is put together while a frame is drawn, from the hero, the following camera, the road
 * and the items, and small helpers turn groups of flags into lists of the names that hold. It only
 * reads, except that it clears the camera's corner for a moment and puts it back. Both commands
 * need a run and fail without one.
 */
#include "game/boot/drive/ViewCommands.h"
#include "engine/app/Driver.h"
#include "engine/base/Fault.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Stage.h"
#include "game/basics/Scale.h"
#include "game/facade/NimUIInterface.h"
#include "game/run/LevelManager.h"
#include "game/run/road/MapManager.h"
#include "game/run/road/RoadUtil.h"
#include "game/runner/GuideSign.h"
#include "game/runner/ObstructTutorial.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAccelerate.h"
#include "game/runner/PlayerView.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/pets/PetControl.h"
#include "game/runner/skills/SkillManager.h"
#include <cmath>
#include <utility>

namespace {
// A label and whether it applies. trueOf() keeps the labels that do, in the order given, so an
// empty list means that none applies.
struct Named {
    const char* name;
    bool holds;
};
}  // namespace

// Keeps two decimals, so that tiny differences in floating point don't make two reports differ.
// 1.23456 becomes 1.23, and halves go away from zero: -0.125 becomes -0.13.
static Json rounded(double value) { return std::round(value * 100) / 100; }
static Json trueOf(std::initializer_list<Named> facts) {
    Json list = Json::list();
    for (const Named& fact : facts)
        if (fact.holds)
            list.add(fact.name);
    return list;
}

// The reasons for which the hero or the camera stands still.
static Json holds(const Player& hero) {
    const smoothfollow& follow = *smoothfollow::self;
    // Several reasons can be listed at once. The whole table is evaluated before any name is
    // picked, so the tutorial and the signpost must exist even when the hero is dead.
    return trueOf({{"death", hero.m_playerState == PlayerState::dead},
                   {"pause", hero.CheckGamePause()},
                   {"stop", hero.stopRunInBossLevel},
                   {"boss", hero.isBossStop},
                   {"lesson", hero.obstructTutorial->isSlowDown},
                   {"signpost", hero.guideSign->CheckEffect()},
                   {"close-up", hero.isShowSkillCamera},
                   {"stopped camera", follow.isStopCamera},
                   {"moving camera", follow.isCameraFreeMove},
                   {"win", hero.isShowWinCamera || hero.isLevelFinished || hero.isGameSuccess}});
}

static Json laneLocks(const Player& hero) {
    // Each holder of a lock is asked for separately, which shows who still keeps the lanes locked
    // when another has let go.
    return trueOf({{"speed-up", hero.laneLocks.has(LaneLock::SpeedUp)},
                   {"signpost", hero.laneLocks.has(LaneLock::Signpost)},
                   {"giant", hero.laneLocks.has(LaneLock::Giant)},
                   {"pet's skill", hero.laneLocks.has(LaneLock::PetSkill)}});
}
static Json cameraPauses(const smoothfollow& follow) {
    // Separate from the "stopped camera" flag in holds(): these are the single reasons for a
    // pause, and more than one can be set.
    return trueOf({{"close-up", follow.pauses.has(CameraPause::CloseUp)},
                   {"stop", follow.pauses.has(CameraPause::Stop)},
                   {"lesson", follow.pauses.has(CameraPause::Lesson)},
                   {"pose", follow.pauses.has(CameraPause::Pose)}});
}

// The hero's moves and effects that are under way.
static Json effects(const Player& hero) {
    const ItemsFactory& items = *ItemsFactory::factory;
    // The mech and the win camera may be absent and are tested first. A superSkillStatus of 1
    // yields both "super skill" and its close-up, a higher one only the former. "prop" is left out
    // while the giant's item is in use, which has its own name.
    return trueOf({{"jump", hero.doingJump},
                   {"slide", hero.downLastTime > 0},
                   {"blow", hero.doingAttack},
                   {"lane change", hero.ShowShiftAnimation()},
                   {"springboard", hero.isFlyAir || hero.isFlyStop},
                   {"speed-up", hero.playerAccelerate->CheckEffect()},
                   {"rush", hero.wingControl->CheckWingType(WING_RUSH)},
                   {"mech", hero.m_mechContainer && hero.m_mechContainer->active()},
                   {"skill", hero.skillManager->IsPlayingSkill()},
                   {"win camera", hero.winCamera && hero.winCamera->active()},
                   {"super skill", hero.superSkillStatus > 0},
                   {"super skill's close-up", hero.superSkillStatus == 1},
                   {"giant", items.CheckAItemUsed(ITEM_SHAPECHANGED)},
                   {"prop", items.CheckItemsUsed() && !items.CheckAItemUsed(ITEM_SHAPECHANGED)}});
}

// The piece of road below him, and how far he has come on it.
static std::pair<std::string, double> pieceAt(Point place) {
    // Without a map or a piece at this place the name is empty and the distance is the plain z of
    // the world. Otherwise it counts from the start of the piece: z 130 on a piece that starts at
    // 100 gives 30.
    const Ref<RoadUtil> piece = MapManager::self ? MapManager::self->pieceAt(place) : nullptr;
    return piece ? std::pair{piece->node().name, place.z - piece->m_start->worldPosition().z} : std::pair{std::string(), place.z};
}

// Where the hero's soles are on the canvas, from its middle, and how tall he is there. Only the camera and his way through the
// world change these: no clip does, and he isn't taller as a giant.
static std::pair<Vec2, float> seen(const Player& hero, const Camera& camera) {
    // Projects two points, the soles and one BODY_HEIGHT above them along the hero's own up, and
    // takes the difference of their heights. Soles at -200 and the upper point at 100 make him 300
    // tall.
    const Point place = hero.curRoleTrans->worldPosition();
    const Vec2 soles = camera.toCanvas(place);
    return {soles, camera.toCanvas(place + hero.node().up() * Scale::BODY_HEIGHT).y - soles.y};
}

// "there" is what zone and place want of the camera, which trails him a little. On a bent road his height is that above it.
static Json view() {
    // Checked before either is dereferenced here or in the helpers.
    require(Player::self && smoothfollow::self, "a run");
    const Player& hero = *Player::self;
    const smoothfollow& follow = *smoothfollow::self;
    const Node& body = hero.node();
    const auto [piece, along] = pieceAt(body.worldPosition());
    // Points from the camera to the hero, so its part along his heading is positive while the
    // camera is behind him, and its y is negative while the camera is above. A camera 5 behind and
    // 3 above gives "distance" 5 and "above" 3.
    const Vec3 back = body.worldPosition() - follow.node().worldPosition(), ofPlace = follow.placeTarget();
    const CameraAttribute& zone = follow.curAttribute();
    Camera& camera = *Camera::main();
    // The corner is zero while the soles, the height and the pet are projected, so a momentary
    // shift of the picture doesn't enter the figures. It has to be restored below before the
    // function returns, or the camera would lose the shift.
    const Vec2 shaken = std::exchange(camera.corner, {});  // on purpose
    const auto [soles, tall] = seen(hero, camera);
    // 0 also stands for no pet shown, not just for one in the middle.
    const float petAside = hero.shownPet() ? camera.toCanvas(hero.shownPet()->node().worldPosition()).x : 0;
    camera.corner = shaken;
    // curSpeed is a distance for each fixed step, and dividing by the step's length makes it one
    // for each second: 0.2 with a step of 0.02 would be 10. The values "there" are the camera
    // zone's figures plus the offset of the place, to be held against the measured "distance" and
    // "above".
    return Json::object()
        .with("at", rounded(body.worldPosition().z))
        .with("road", piece)
        .with("along", rounded(along))
        .with("lane", hero.roadIndex)
        .with("bent", hero.autoNavigation)
        .with("height", rounded(hero.autoNavigation ? hero.naviJumpHeight : body.worldPosition().y))
        .with("size", rounded(hero.m_playerContainer->localScale().y))
        .with("distance", rounded(dot(back, body.ahead())))
        .with("above", rounded(-back.y))
        .with("distance there", rounded(zone.distance + ofPlace.z))
        .with("above there", rounded(zone.height + ofPlace.y))
        .with("angle", rounded(camera.drawnFieldOfView()))
        .with("aside", rounded(soles.x))
        .with("soles", rounded(soles.y))
        .with("tall", rounded(tall))
        .with("pet aside", rounded(petAside))
        .with("own view", hero.view->offsets() != nullptr)
        .with("speed", rounded(hero.curSpeed / Stage::FIXED_STEP))
        .with("pace", rounded(hero.pace()))
        .with("won", LevelManager::self->IsCompleted())
        .with("time scale", rounded(Stage::current().timeScale))
        .with("grounded", hero.CheckSkillStop())
        .with("holds", holds(hero))
        .with("locks lanes", laneLocks(hero))
        .with("holds camera", cameraPauses(follow))
        .with("effects", effects(hero));
}

void addViewCommands(Driver& driver) {
    using Given = const Driver::Arguments&;
    driver.add("view",
               "how the camera sees the hero in this frame, his size and pace, what holds him, his lanes and the camera, and what he is doing",
               [](Given) {
                   Json drawn;
                   // The callback fills a local by reference that is returned right afterwards, so
                   // it has to run before drawn() comes back. Called outside of it, view() could
                   // mix the state of two frames.
                   Stage::current().drawn([&] { drawn = view(); });
                   return drawn;
               });
    driver.add("revive", "lets the hero stand up, without the offer's price", [](Given) {
        // The hero must exist, as there is nobody to stand up before a run.
        require(bool(Player::self), "a run");
        NimUIInterface::gameInterface->Revive();
        return Driver::ok();
    });
}
