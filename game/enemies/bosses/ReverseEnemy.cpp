#include "game/enemies/bosses/ReverseEnemy.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/basics/Constants.h"
#include "game/basics/RunLevel.h"
#include "game/basics/SideValue.h"
#include "game/enemies/forest/TargetArea.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/figure/ModelControl.h"
#include <algorithm>
#include <utility>

static constexpr SideFloatValue CHANGE_TIME{4, 6}, ROUND_TIME{5, 10};
static constexpr float SHIFT_TIME = 0.3f;
static constexpr int BLUE_RUNES = 70;  // percent; the others are yellow
// The hero can lose an item by falling. So after the last one every eighth blow brings another, or a revived hero couldn't win.
static constexpr int SPARE_EVERY = 8;

static float drawn(SideFloatValue range) { return Random::current().range(range.min, range.max); }

void ReverseEnemy::enabled() {
    Player::self->boss = this;
    isMaxSpeed = isEnemyActive = isBeaten = false;
    roadIndex = 1;
    hurtTimer = 0;
    offset_x = 0;
    playerShift.Stop();
    untilChange = drawn(CHANGE_TIME);
    ResetRoundTime();
    ani->restart(runName);
    createItemIndex = Parts(RunLevel::self->GetLevelAttribute()->other, ',').ints();
}

void ReverseEnemy::ResetRoundTime() { untilRound = drawn(ROUND_TIME); }
void ReverseEnemy::PlayRoll() { ani->restart(rollName); }
void ReverseEnemy::PlayRound() { ani->restart(roundName); }

void ReverseEnemy::SetEnemyActive() {
    isEnemyActive = true;
    normalAttack->setActive(true);
    RunLevel::self->StartCountdown();
    playMusic();
    playEntrance();
    PlayRound();
}

void ReverseEnemy::Restart() {
    stopEntrance();
    InVisible();
}

// The hero starts again from a checkpoint, behind the zones that would bring it back to him.
void ReverseEnemy::Revive() {
    Point place = node().worldPosition();
    place.z = Player::self->node().worldPosition().z + activeDistance;
    node().setWorldPosition(place);
    isMaxSpeed = false;
}

void ReverseEnemy::Logic(float dt) {
    const Player& hero = *Player::self;
    if (!inPlay())
        return;
    ani->setSpeed(hero.CheckGamePause() ? 0 : 1);
    holdEntrance(hero.CheckGamePauseWithoutPlayerDead());
    if (hero.CheckGamePause() || hero.superSkillStatus > 0)
        return;
    if (isEnemyActive)
        flee(dt);
    else if (length(node().worldPosition() - hero.node().worldPosition()) <= activeDistance)
        SetEnemyActive();
}

void ReverseEnemy::flee(float dt) {
    node().move(node().ahead() * (Player::self->curSpeed + (isMaxSpeed ? maxSpeed : minSpeed) * dt));
    if (RunLevel::self->IsCompleted())
        return giveUp();
    keepInView();
    if (!ani->isPlaying())
        ani->play(runName);
    if ((untilChange -= dt) <= 0)
        changeLane();
    if (playerShift.showAnimation) {
        playerShift.Step(dt);
        node().move(node().right() * playerShift.deltaDistance);
        offset_x += playerShift.deltaDistance;
    }
    if ((untilRound -= dt) > 0)
        return;
    ResetRoundTime();
    if (ani->isPlaying(runName))
        PlayRound();
}

void ReverseEnemy::changeLane() {
    untilChange = drawn(CHANGE_TIME);
    if (ani->isPlaying(rollName))
        return;
    const int from = std::exchange(roadIndex, roadIndex != 1 ? 1 : Random::current().chance(0.5f) ? 0 : 2);
    playerShift.StartShift(std::abs(Player::self->shiftDistance) * float(roadIndex - from), SHIFT_TIME, from, 0);
}

// It has lost all it had: it rolls over and bursts.
void ReverseEnemy::giveUp() {
    if (!std::exchange(isBeaten, true)) {
        hideContact();
        return PlayRoll();
    }
    if (ani->isPlaying())
        return;
    GameConfig::CreateEffect(deadEffect, node().worldPosition());
    AudioManager::PlayEffect(AudioManager::BossDies);
    leaveView();
    InVisible();
}

void ReverseEnemy::OnSwipe(bool isLeft, Point place) {
    Player::self->attack();
    Player::self->modelControl->HitSound();
    OnHurt(place, isLeft);
}

void ReverseEnemy::PlayHurt(bool isLeft) {
    if (!ani->isPlaying(rollName))
        ani->restart(isLeft ? leftHurtName : rightHurtName);
}

void ReverseEnemy::OnHurt(Point position, bool isLeft) {
    flinch();
    PlayHurt(isLeft);
    ++hurtTimer;
    const int beyondLast = createItemIndex.empty() ? 0 : hurtTimer - createItemIndex.back();
    if (std::ranges::count(createItemIndex, hurtTimer) == 0 && (beyondLast < 1 || beyondLast % SPARE_EVERY != 0))
        return GameConfig::CreateOneCoin(position);
    GameConfig::throwOut(Constants::TAG_PROP, position);
    ++Player::self->attribute->CollectPropCount;
}

void ReverseEnemy::CreateMysteryBox() {
    const char* const rune = Random::current().happens(BLUE_RUNES) ? "bluefushi" : "yellowdfushi";
    GameControl::lay(rune, node().worldPosition() + node().right() * -offset_x, node().worldTurn())->setActive(true);
}

Point ReverseEnemy::RandomPosition() const { return TargetArea(*normalAttack).randomPoint(); }

void ReverseEnemy::describe(Description<ReverseEnemy>& d) {
    FIELDS(d, normalAttack, ani, runName, leftHurtName, rightHurtName, rollName, roundName, deadEffect, activeDistance, maxSpeed, minSpeed);
    MESSAGES(d, PlayRoll, PlayRound, CreateMysteryBox, InVisible, Recyle, ResetRoundTime, SetEnemyActive);
}
