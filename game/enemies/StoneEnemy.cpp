#include "game/enemies/StoneEnemy.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/RunLevel.h"
#include "game/runner/GameConfig.h"

static constexpr int KIND = 4;
static constexpr float RUBBLE_SINKS = 0.5f;  // seconds after its clip
static constexpr float RUBBLE_HEIGHT = 12;
static constexpr float AT_ONCE = 0.01f;

StoneEnemy::Entry StoneEnemy::entry() const {
    constexpr Entry ENTRIES[] = {Entry::None, Entry::Drop, Entry::Rise, Entry::Stand, Entry::Left, Entry::Right};
    return ENTRIES[clamp(actionType, 0, int(std::size(ENTRIES)) - 1)];
}

void StoneEnemy::EnemyReset() {
    WalkingEnemy::EnemyReset();
    resetBlood();
    deadMode->setActive(false);
    deadMode->setLocalPosition({});
    deadMode->setLocalTurn({});
    isModelInvisibleLocked = entry() == Entry::Rise;
    attackKeyTime = -1;
    isCameraTutorial = false;
}
void StoneEnemy::FirstState() {
    deadMode->setActive(isModelInvisibleLocked);
    WalkingEnemy::FirstState();
}

void StoneEnemy::StartCameraTutorial() {
    isCameraTutorial = true;
    PlayAnimation(attackName, true);
}
// StartCameraTutorial's clip is played to its end first.
void StoneEnemy::playRun() {
    if (!isCameraTutorial)
        PlayAnimation(runName);
}

void StoneEnemy::EnemyLogic(float) {
    if (!isCameraTutorial || animation->isPlaying())
        return;
    isCameraTutorial = false;
    PlayAnimation(runName);
}

// --- States ---

float StoneEnemy::playRubble(float speed) {
    const Ref<ClipPlayer> clips = deadMode->component<ClipPlayer>();
    const Ref<ClipState> clip = clips ? clips->defaultState() : Ref<ClipState>();
    if (!clip)
        return 0;
    clips->restart(clip->name, speed);
    return clip->length();
}

void StoneEnemy::InitState(int state, int animationId) {
    if (state == STATE_READY)
        PlayAnimation(readyName, true);
    else if (state == STATE_DEAD_SHATTER) {
        model->setActive(false);
        deadMode->setActive(true);
        deadTime = playRubble(deadSpeed);
    } else
        WalkingEnemy::InitState(state, animationId);
}

void StoneEnemy::StateLogic(int state, float dt) {
    switch (state) {
    case STATE_READY:
        curTime += dt;
        if (curTime >= animationTime)
            SetState(STATE_RUN);
        break;
    case STATE_DEAD_SHATTER: scatter(dt); break;
    case STATE_ATTACK: strike(dt); break;
    default: WalkingEnemy::StateLogic(state, dt);
    }
}

void StoneEnemy::StartAction() {
    WalkingEnemy::StartAction();
    if (entry() == Entry::Drop) {
        node().move({0, flyUpHeight, 0});
        startFallSpeed = fallen = 0;
        fallAccelerate = animationTime > 0 ? -2 * flyUpHeight / (animationTime * animationTime) : 0;
    } else if (entry() == Entry::Rise)
        animationTime = playRubble(-1);
}

void StoneEnemy::ActionLogic(float dt) {
    if (entry() == Entry::Drop)
        return fall(dt);
    if (entry() != Entry::Rise)
        return WalkingEnemy::ActionLogic(dt);
    curTime += dt;
    if (curTime < animationTime)
        return;
    deadMode->setActive(false);
    endAction();
    SetState(STATE_RUN);
}

void StoneEnemy::fall(float dt) {
    const float step = min(dt, animationTime - curTime), way = step * startFallSpeed + 0.5f * fallAccelerate * step * step;
    startFallSpeed += step * fallAccelerate;
    curTime += dt;
    const bool lands = curTime >= animationTime;
    node().move({0, lands ? -flyUpHeight - fallen : way, 0});
    fallen += way;
    if (lands)
        SetState(STATE_READY);
}

// On other levels the blow is only for show.
void StoneEnemy::strike(float dt) {
    if (attackKeyTime < 0)
        attackKeyTime = max(attackKeyFrame.empty() ? 0 : attackKeyFrame.front().of(animationTime), AT_ONCE);
    const float before = curTime;
    curTime += dt;
    if (before >= attackKeyTime || curTime < attackKeyTime)
        return;
    GameConfig::PlayParticle(strikeEffect);
    if (heroStands())
        AttackPlayer();
}

// The blow drives the pieces ahead of the hero. They sink into the road before he gets there.
void StoneEnemy::scatter(float dt) {
    const float falls = deadTime / deadSpeed;
    const bool flies = curTime < falls;
    curTime += dt;
    const float sunk = (curTime - falls) / RUBBLE_SINKS;
    if (flies)
        flyOff(*deadMode, min(curTime / falls, 1.0f), dt);
    else
        deadMode->setLocalPosition({0, -RUBBLE_HEIGHT * sunk * sunk, 0});
    if (sunk >= 1)
        Recycle();
}

// --- Blows ---

void StoneEnemy::OnHurt(bool) {
    if (!isEnemyDead && !CheckEnemyHurt() && takeHit(KIND))
        SetState(STATE_HURT);
}

bool StoneEnemy::OnDead() {
    if (isEnemyDead || !isEnemyVisible)
        return false;
    isCameraTutorial = false;
    if (curState == STATE_ACTION) {
        isEnemyDead = true;
        Recycle();
        return true;
    }
    SetState(STATE_DEAD);
    die();
    return true;
}
void StoneEnemy::AfterDeadState() { SetState(STATE_DEAD_SHATTER); }

void StoneEnemy::describe(Description<StoneEnemy>& d) {
    FIELDS(d, readyName, flyUpHeight, deadMode, deadSpeed, attackKeyFrame, strikeEffect);
    MESSAGES(d, StartCameraTutorial);
}
