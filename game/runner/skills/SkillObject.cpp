#include "game/runner/skills/SkillObject.h"
#include "engine/scene/Description.h"
#include "game/basics/BattleScene.h"
#include "game/basics/Pooled.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/ObjectPool.h"

bool SkillObject::paused() { return Hero::self && Hero::self->CheckGamePause(); }
float SkillObject::stride(float moveSpeed, float dt) { return (Hero::self ? Hero::self->curSpeed : 0) + moveSpeed * dt; }

void SkillObject::PlayParticle(Node& part) { GameConfig::PlayParticle(&part); }
void SkillObject::Recycle() {
    const Ref<Pooled> lent = node().componentAbove<Pooled>();
    if (lent && ObjectPool::self)
        ObjectPool::self->addObject(lent->node());
    else if (BattleScene::present())
        BattleScene::current().addObject(node());
    else
        node().setActive(false);
}

void SkillObject::describe(Description<SkillObject>& d) { d.plain(); }
