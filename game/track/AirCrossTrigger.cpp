/*
 * Turns three marker nodes and a time into a throw. fit() may first move the markers and set the
 * time from a record; on entry course() measures the heights and solve() gives the upward speed
 * and gravity, while levelSpeed() gives the speed along the road. The thief gets only the flight;
 * the hero also gets the sound, the effect, the clips and the camera offsets.
 */
#include "game/track/AirCrossTrigger.h"
#include "engine/base/Logging.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/AudioManager.h"
#include "game/basics/Constants.h"
#include "game/runner/AirCross.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/company/Chase.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include <cmath>

static constexpr float LEAST_RISE = 1, SHORTEST = 0.1f;  // of a badly set board: he still comes down

// Rise and fall together must take exactly `seconds`, which gives one speed and one gravity. With
// rise 4, end 0 and 1 second the speed is 2 * (4 + 4) = 16 and the gravity -256 / 8 = -32: the top
// is at 4 after half a second, the start height is reached again after one. With end 3 they are 12
// and -18.
AirCrossTrigger::Throw AirCrossTrigger::solve(float rise, float end, float seconds) {
    // Keeps the root's argument from going negative and the division below away from zero.
    rise = max(rise, max(end, LEAST_RISE));
    const float speed = 2 * (rise + std::sqrt(rise * (rise - end))) / max(seconds, SHORTEST);
    return {speed, speed * speed / (-2 * rise)};
}

void AirCrossTrigger::fit(const ObstructData& record) {
    const AirFlyData& fly = record.airFlyData;
    // A record with fewer than three positions leaves the board's own markers and time in force.
    if (fly.localPosition.size() < 3)
        return;
    startTrans->setLocalPosition(fly.localPosition[0]);
    heightTrans->setLocalPosition(fly.localPosition[1]);
    endTrans->setLocalPosition(fly.localPosition[2]);
    totalTime = fly.totalTime;
    // Only logged: the flight then lasts SHORTEST, as do the sums for both speeds.
    if (totalTime == 0)
        logError("totalTime: {}", node().parent()->name);
}

AirCrossTrigger::Throw AirCrossTrigger::course() const {
    const Point start = startTrans->worldPosition();
    return solve(float(heightTrans->worldPosition().y - start.y), float(endTrans->worldPosition().y - start.y), totalTime);
}

// Counts only the part of the way that lies in the flyer's direction, so a landing set off to the
// side doesn't make him faster. A landing 20 ahead in 2 seconds gives 10.
float AirCrossTrigger::levelSpeed(const Node& flyer) const {
    return dot(flyer.ahead(), endTrans->worldPosition() - startTrans->worldPosition()) / max(totalTime, SHORTEST);
}

void AirCrossTrigger::throwThief(Chase& thief) const {
    thief.airCross.SetStartPosition(startTrans->worldPosition());
    thief.airCross.SetTime(max(totalTime, SHORTEST));
    thief.airCross.SetAttribute(course().startSpeed, course().gravity, levelSpeed(thief.node()));
}

void AirCrossTrigger::volumeEntered(Volume& other) {
    if (other.node().tag == Constants::TAG_CHAST)
        throwThief(*other.node().component<Chase>());
    if (other.node().tag != Constants::TAG_PLAYERCOLLIDER)
        return;
    Player& hero = *Player::self;
    // Leaves before the sound and the flight, so his run isn't interrupted; the whole obstacle,
    // the parent node, goes to the pool.
    if (ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED) || hero.wingControl->CheckWingType(WING_RUSH))
        return ObjectPool::self->addObject(*node().parent());
    AudioManager::PlayOnce(sound);
    if (board)
        board->restart("spring");
    if (hero.flyEffect)
        hero.flyEffect->setActive(true);
    ModelControl& model = *hero.modelControl;
    // A figure without a starting clip goes straight to the flying one. Otherwise the flying clip
    // is queued behind the start, and for the wings only if they have a clip of that name.
    if (model.flyStartName.empty())
        model.PlayFly();
    else {
        model.PlayFlyStart();
        if (model.ani)
            model.ani->queue(model.flyName);
        if (model.CheckWingAnimation(model.flyName))
            model.wingAni->queue(model.flyName);
    }
    const Throw way = course();
    AirCross& flight = *hero.airCross;
    flight.SetStartPosition(startTrans->worldPosition());
    flight.SetTime(max(totalTime, SHORTEST));
    flight.SetAttribute(way.startSpeed, way.gravity, levelSpeed(hero.node()), upCameraOffset, downCameraOffset);
}

void AirCrossTrigger::describe(Description<AirCrossTrigger>& d) {
    FIELDS(d, startTrans, heightTrans, endTrans, totalTime, upCameraOffset, downCameraOffset, sound, board);
}
