#include "game/enemies/forest/StoneBoss.h"
#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/enemies/EnemyRunState.h"
#include "game/enemies/forest/ForestBossStone.h"
#include "game/enemies/forest/SmallPlane.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"
#include "game/runner/Player.h"
#include <algorithm>
#include <utility>

static constexpr int MOST_IN_A_ROW = 2;
static constexpr float BLINK = 0.15f;
static constexpr int GREEN_BELOW = 60, BLUE_BELOW = 90;  // percent: the rune that he leaves

void StoneBoss::Reset() {
    ForestBoss::Reset();
    curTime = timeInterval;
    attackMode = Barrage::None;
    inARow = curAttackCount = handsLeft = curPlaneCount = 0;
    posId = -1;
    isCameraBack = false;
    showWarnEffect = isSlowly = isFirstStone = true;
}

void StoneBoss::recallMissiles() {
    for (const Ref<BossMissile>& missile : std::exchange(missiles, {}))
        if (missile)
            missile->Invisible();
}

bool StoneBoss::IsObjectVisible() const { return int(curWarnTime / BLINK) % 2 == 1; }
bool StoneBoss::CheckAllSmallStonesFree() const {
    return std::ranges::none_of(missiles, [](const Ref<BossMissile>& missile) { return missile->inFlight(); });
}

bool StoneBoss::isSpent() const {
    const bool attacking = std::ranges::any_of(attackName, [this](const std::string& clip) { return ani->isPlaying(clip); });
    return CheckAllSmallStonesFree() && !attacking && curAttackCount == 0 && curPlaneCount == 0 && !isCameraBack;
}

void StoneBoss::windowEnds() {
    curTime = timeInterval;
    curPlaneTime = planeInterval;
    isCameraBack = true;
}

void StoneBoss::InitAttackMode() {
    isFirstStone = isFirstStone && attackMode != Barrage::Stones;
    isSlowly = isSlowly && attackMode != Barrage::Planes;
    const bool planes = percent() < rageHpPercentage || (inARow == MOST_IN_A_ROW ? attackMode == Barrage::Stones : Random::current().chance(0.5f));
    const Barrage next = planes ? Barrage::Planes : Barrage::Stones;
    inARow = std::exchange(attackMode, next) == next ? inARow + 1 : 1;
    curPlaneCount = tempPlaneCount = planes ? drawn(GetCurStoneAttribute().planeCount) : 0;
    curAttackCount = planes ? 0 : Random::current().range(attackCount.min, attackCount.max);
    isCameraBack = false;
    posId = -1;
}

// The first barrage is chosen only after the shield was offered.
void StoneBoss::attack(float dt) {
    if (std::exchange(showWarnEffect, false)) {
        warn();
        if (isCameraBack)
            InitAttackMode();
    }
    if (!GameConfig::gameInterface->GetWarning()) {
        ApplyAttack(dt);
        ApplyAttackPlane(dt);
    }
    CreateStonesLogic(dt);
}

template <class Missile> Missile& StoneBoss::launch(std::string_view name, const Node& from) {
    std::erase_if(missiles, [](const Ref<BossMissile>& missile) { return !missile->inFlight(); });
    Node& thing = *GameControl::lay(name, from.worldPosition(), from.worldTurn());
    thing.setActive(true);
    Missile& missile = *thing.component<Missile>();
    missile.stoneBoss = this;
    missiles.push_back(&missile);
    return missile;
}

void StoneBoss::ApplyAttack(float dt) {
    if (curAttackCount < 1 || (curTime += dt) < timeInterval)
        return;
    curTime = curAttackTime = 0;
    ani->restart(attackName.at(0));
    handsLeft = 2;
    isNeedAttackWarn = --curAttackCount == 0;
}

void StoneBoss::CreateStonesLogic(float dt) {
    const bool right = handsLeft == 2;
    if (handsLeft == 0
        || (curAttackTime += dt) < ani->length(attackName.at(0)) * (right ? attackRightKeyFrame : attackLeftKeyFrame) / attackTotalFrame)
        return;
    --handsLeft;
    stonesPos.clear();
    const Node& hand = right ? *startRightTransform : *startLeftTransform;
    for (int count = drawn(GetCurStoneAttribute().stoneCount); count > 0; --count) {
        ForestBossStone& stone = launch<ForestBossStone>("SmallStone", hand);
        stone.turnModel(right ? rightRotate : leftRotate);
        stone.SetStartPosition(hand.worldPosition(), stonesPos, isFirstStone ? 0 : EnemyRunState::self->stoneBossLevelIndex);
    }
}

void StoneBoss::ApplyAttackPlane(float dt) {
    if (curPlaneCount < 1 || (curPlaneTime += dt) < planeInterval)
        return;
    if (curPlaneCount == tempPlaneCount)
        ani->restart(attackName.at(1));
    curPlaneTime = 0;
    isNeedAttackWarn = --curPlaneCount == 0;
    CreatePlaneLogic();
}

// Never twice from one point, if there is another.
void StoneBoss::CreatePlaneLogic() {
    const int points = planePos->children().count();
    posId = posId < 0 || points == 1 ? Random::current().range(0, points) : (posId + Random::current().range(1, points)) % points;
    const Node& point = *planePos->children().nodes.at(std::size_t(posId));
    launch<SmallPlane>("SmallPlane", point).SetStartPosition(point.worldPosition(), isSlowly);
}

void StoneBoss::PlayDead() {
    ForestBoss::PlayDead();
    GameConfig::CreateEffect(remains, node().worldPosition());
    const int draw = Random::current().range(0, 100);
    const char* const name = draw < GREEN_BELOW ? "greendfushi" : draw < BLUE_BELOW ? "bluefushi" : "yellowdfushi";
    Node& rune = *GameControl::lay(name, node().worldPosition(), node().worldTurn());
    rune.setActive(true);
    Player::self->bossStone = &rune;
}

void StoneBoss::describe(Description<StoneBoss>& d) {
    FIELDS(d, attackName, startLeftTransform, startRightTransform, planePos, leftRotate, rightRotate, attackRightKeyFrame, attackLeftKeyFrame,
           attackTotalFrame, rageHpPercentage, planeInterval, remains);
}
