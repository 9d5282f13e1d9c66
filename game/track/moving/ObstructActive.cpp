#include "game/track/moving/ObstructActive.h"
#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/sound/AudioSource.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"

static constexpr float SAME_WAY = 0.99f;  // cosine of the angle between two ways

void ObstructActive::created() {
    if (!ani)
        ani = node().component<ClipPlayer>();
}
void ObstructActive::enabled() {
    initPosition = node().worldPosition();
    isActive = isPlaySound = false;
    soundDis = Random::current().range(soundRange.min, soundRange.max);
    if (ani)
        ani->restart(runName);
    const float way = Player::self ? dot(node().ahead(), Player::self->node().ahead()) : 0;
    if (backCollider)
        backCollider->setActive(way > SAME_WAY);
    if (frontCollider)
        frontCollider->setActive(way < -SAME_WAY);
}

void ObstructActive::fixedStep(float dt) {
    const bool rests = GameConfig::IsGamePause();
    rest(rests);
    if (rests)
        return;
    const Point place = node().worldPosition();
    const bool running = isActive && Player::self->CheckRealDistance();
    if (GameConfig::IsMissPlayer(place) || (isActive && !running))
        return ObjectPool::self->addObject(node());
    const float distance = length(place - Player::self->node().worldPosition());
    if (running && (moveDistance == -1 || length(place - initPosition) < moveDistance))
        node().moveToWorld(place + node().ahead() * (moveSpeed * dt));
    isActive |= distance <= activeDistance;
    sound(distance);
}
void ObstructActive::rest(bool rests) {
    if (ani)
        ani->setSpeed(rests ? 0 : 1);
    if (voice && voice->isPaused() != rests)
        rests ? voice->pause() : voice->play();
}
void ObstructActive::sound(float distance) {
    if (isPlaySound || !voice || !clip || distance > soundDis || !GameConfig::gameInterface->IsOpenMusic())
        return;
    isPlaySound = true;
    voice->play(clip);
}

void ObstructActive::describe(Description<ObstructActive>& d) {
    FIELDS(d, moveSpeed, moveDistance, activeDistance, runName, ani, frontCollider, backCollider, soundRange, clip, voice);
}
