#include "game/enemies/forest/HoveringBomb.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/enemies/bosses/ClipCues.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"
#include "game/runner/Player.h"
#include "game/runner/skills/SkillManager.h"

void HoveringBomb::SetStartPosition(Point start) {
    takeOff(start);
    const Placement& hero = Hero::self->node().placement();
    const float lead = keepsAhead() ? totalTime * Player::self->pace() : 0;
    way = hero.point({hero.toLocal(start).x > 0 ? -landing.x : landing.x, landing.y, landing.z + lead}) - start;
    node().setWorldTurn(Hero::self->node().worldTurn() * Turn::degrees({0, 180, 0}));  // it looks at him
    ani->node().setActive(true);
    bombEffect->setActive(false);
}

void HoveringBomb::fly(float dt) {
    curTime += dt;
    collider->setActive(curTime >= attackTime);
    node().moveToWorld(startPosition + way * (curTime / totalTime));
    if (curTime >= totalTime)
        Dead(false);
}

void HoveringBomb::OnSwipe(bool, Point) {
    if (CheckDead())
        return;
    Dead(false);
    if (!Hero::self->skillManager->IsPlayingSkill())
        hurtHero();
}

void HoveringBomb::burstAll() {
    for (const Node& thing : GameControl::self->items->children())
        if (const Ref<HoveringBomb> bomb = thing.component<HoveringBomb>(); bomb && bomb->inFlight())
            bomb->Dead(false);
}

float HoveringBomb::burst() {
    ani->node().setActive(false);
    AudioManager::PlayOnce(deadSound);
    ClipCues::show(bombEffect);
    return GameConfig::particleTime(*bombEffect);
}

void HoveringBomb::describe(Description<HoveringBomb>& d) { FIELDS(d, bombEffect, deadSound, totalTime, attackTime, landing); }
