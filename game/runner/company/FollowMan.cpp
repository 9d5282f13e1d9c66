#include "game/runner/company/FollowMan.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/basics/RunLevel.h"
#include "game/runner/Player.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/skills/SkillManager.h"

static constexpr int BEST_WEAPON = 3;
static constexpr float FALLS_BACK = 60;    // units a second
static constexpr float OUT_OF_SIGHT = 50;  // of his place: behind the camera

void FollowMan::Initalization() {
    behind = 0;
    modelControl->SetWeaponId(BEST_WEAPON, false);
    modelControl->playRun();
    restartSkillTimer();
}

void FollowMan::restartSkillTimer() {
    curSkillTime = 0;
    totalSkillTime = Random::current().range(skillTime.min, skillTime.max);
}

void FollowMan::Logic(float dt) {
    if (RunLevel::self->IsCompleted()) {  // or he would stand between the winner and his camera, which goes round them
        behind += FALLS_BACK * dt;
        node().setActive(behind < OUT_OF_SIGHT);
    }
    node().moveToWorld(hero().node().worldPosition() + node().ahead() * (distance - behind) + node().right() * shift);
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
