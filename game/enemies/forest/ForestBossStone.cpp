#include "game/enemies/forest/ForestBossStone.h"
#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/enemies/bosses/ClipCues.h"
#include "game/runner/Hero.h"
#include <algorithm>

static constexpr int MOST_DRAWS = 50;
static constexpr float APART = 20;

bool ForestBossStone::CheckStonesDistance(const std::vector<Vec3>& others, Vec3 offset) {
    return std::ranges::all_of(others, [offset](Vec3 other) { return length(other - offset) >= APART; });
}

void ForestBossStone::SetStartPosition(Point start, std::vector<Vec3>& stonesPos, int level) {
    takeOff(start);
    curStoneLevel = stoneLevelAttribute.at(min(std::size_t(level), stoneLevelAttribute.size() - 1));
    for (int draw = 0; draw < MOST_DRAWS; ++draw) {
        SetStartSpeed(start, RandomPosition(curStoneLevel.totalTime));
        if (CheckStonesDistance(stonesPos, GetMoveOffset(curStoneLevel.attackTime)))
            break;
    }
    stonesPos.push_back(GetMoveOffset(curStoneLevel.attackTime));
    if (effect)
        ClipCues::show(effect);
    PlayStand();
    AudioManager::PlayEffect(AudioManager::StoneFlies);
}

void ForestBossStone::SetStartSpeed(Point start, Point end) {
    const float sideways = Random::current().range(curStoneLevel.acceleration.min, curStoneLevel.acceleration.max);
    pull = Hero::self->node().right() * sideways + Vec3{0, curStoneLevel.gravity, 0};
    startSpeed = (end - start) * (1 / curStoneLevel.totalTime) - pull * (curStoneLevel.totalTime / 2);
}

void ForestBossStone::fly(float dt) {
    curTime += dt;
    collider->setActive(curTime >= curStoneLevel.attackTime);
    node().moveToWorld(startPosition + GetMoveOffset(curTime));
}

void ForestBossStone::turnModel(Vec3 degrees) {
    if (ani)
        ani->node().setLocalDegrees(degrees);
}

void ForestBossStone::PlayStand() {
    if (ani)
        ani->restart(ani->defaultState()->name, 0);
}

void ForestBossStone::PlayDead() { ani->restart(ani->defaultState()->name); }

float ForestBossStone::burst() {
    AudioManager::PlayEffect(AudioManager::StoneBreaks);
    if (effect)
        effect->setActive(false);
    if (!ani)
        return 0;
    PlayDead();
    return ani->defaultState()->length();
}

void ForestBossStone::describe(Description<ForestBossStone>& d) { FIELDS(d, effect, stoneLevelAttribute); }
