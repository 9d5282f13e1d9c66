#include "game/enemies/forest/TreeBoss.h"
#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/enemies/forest/SmallEnemy.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/cameras/ScreenShake.h"
#include <algorithm>

static constexpr int LAST_GROUP = 2;

void TreeBoss::Reset() {
    ForestBoss::Reset();
    curTime = timeInterval;
    isCreateObject = false;
    totalItemTime = GameConfig::gameInterface->GetShieldTime();
    windowClosed();
}

void TreeBoss::ClearEnemy() {
    if (!fighting)
        return;
    for (const Ref<SmallEnemy>& each : fighting->smallShigui)
        if (each)
            each->node().setActive(false);
}

void TreeBoss::disabled() {
    ClearEnemy();
    if (ScreenShake::self)
        ScreenShake::self->Reset();
}

void TreeBoss::PlayDead() {
    ForestBoss::PlayDead();
    for (const Ref<SmallEnemy>& each : smallShigui)
        each->PlayDeadAsSuperSkill();
}

bool TreeBoss::isSpent() const {
    return curAttackCount == 0 && !isCreateObject
           && std::ranges::none_of(smallShigui, [](const Ref<SmallEnemy>& each) { return each->node().active(); })
           && std::ranges::none_of(attackInfo, [this](const BossAttackInfo& clip) { return ani->isPlaying(clip.name); });
}

void TreeBoss::windowEnds() {
    curAttackCount = -1;
    curTime = timeInterval;
}

void TreeBoss::attack(float dt) {
    ApplyAttack(dt);
    CreateStonesLogic(dt);
    if (!ani->isPlaying(attackInfo.at(0).name))
        ScreenShake::self->Reset();
}

void TreeBoss::ApplyAttack(float dt) {
    if (curAttackCount < 1 || isCreateObject || (curTime += dt) < timeInterval)
        return;
    curTime = 0;
    if (curAttackCount == tempAttackCount)
        warn();
    else
        isCreateObject = true;
    isNeedAttackWarn = --curAttackCount == 0;
}

void TreeBoss::PlayAttack() {
    const BossAttackInfo& clip = attackInfo.at(0);
    untilWave = ani->restart(clip.name)->length() * float(clip.keyFrame) / float(clip.totalFrame);
    attackTimer = 0;
    isCreateObject = true;
}

void TreeBoss::CreateStonesLogic(float dt) {
    if (!isCreateObject)
        return;
    if (untilWave <= 0)
        callWave();
    else if ((untilWave -= dt) <= 0) {
        ScreenShake::self->StartUpDownEffect();
        AudioManager::PlayEffect(AudioManager::BossLands);
    }
}

// The runners of a wave take different places, as long as their group has enough.
void TreeBoss::callWave() {
    isCreateObject = false;
    curTime = 0;
    Random& random = Random::current();
    const int lastGroup = min(attackTimer++, LAST_GROUP), first = random.range(0, 100);
    for (int i = drawn(GetCurStoneAttribute().stoneCount); i > 0; --i) {
        const Node& group = *start.at(std::size_t(drawn({0, lastGroup})));
        SmallEnemy& next = idleRunner();
        next.node().setWorldPosition(group.children().nodes.at(std::size_t((first + i) % group.children().count()))->worldPosition());
        next.node().setActive(true);
        next.OnStart(true);
    }
}

SmallEnemy& TreeBoss::idleRunner() {
    for (const Ref<SmallEnemy>& each : smallShigui)
        if (!each->node().active())
            return *each;
    Node& made = *ObjectPool::self->getObject(runner);
    made.setParent(ObjectPool::self->node());
    return *smallShigui.emplace_back(made.component<SmallEnemy>());
}

void TreeBoss::describe(Description<TreeBoss>& d) { FIELDS(d, attackInfo, start, runner); }
