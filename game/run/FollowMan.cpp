#include "game/run/FollowMan.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/abilities/ModelControl.h"
#include "game/abilities/skills/SkillManager.h"
#include "game/run/hero/Player.h"
#include "game/track/pickups/ItemsFactory.h"

static constexpr int BEST_WEAPON = 3;

void FollowMan::Initalization() {
    modelControl->SetWeaponId(BEST_WEAPON, false);
    modelControl->playRun();
    restartSkillTimer();
}

void FollowMan::restartSkillTimer() {
    curSkillTime = 0;
    totalSkillTime = Random::current().range(skillTime.min, skillTime.max);
}

void FollowMan::Logic(float dt) {
    node().moveToWorld(hero().node().worldPosition() + node().ahead() * distance + node().right() * shift);
    const bool skillIsOver = modelControl->isPlaying(modelControl->skillName) && !ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED);
    if (skillIsOver || !modelControl->isPlaying())
        modelControl->playRun();
    modelControl->HurtLogic(dt);
    if (!hero().skillManager->IsPlayingSkill() && (curSkillTime += dt) >= totalSkillTime)
        restartSkillTimer();
}

void FollowMan::PlayAttack() {
    if (!modelControl->isPlaying(modelControl->skillName))
        modelControl->PlayAttack();
}
Ref<Node> FollowMan::GetPlayerTransform() { return Random::current().happens(50) ? &hero().node() : &node(); }

void FollowMan::describe(Description<FollowMan>& d) { FIELDS(d, skillTime, shift, distance, modelControl); }
