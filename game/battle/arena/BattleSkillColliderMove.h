#pragma once
#include "engine/base/Vec.h"
#include "engine/scene/Component.h"
#include "game/basics/ParticleManager.h"

// The moving part of a duel's skill. Each time it is shown it travels ahead from its first place, and then gives its
// parent back to the battle's pool.
class BattleSkillColliderMove : public Component {
public:
    void created() override;
    void enabled() override;
    void frameStep(float dt) override;
    static void describe(Description<BattleSkillColliderMove>& d);

private:
    float speed = 0, time = 1;
    Ref<Node> effect;
    ParticleManager::List particles;
    Vec3 initPos;
    float curTime = 0;
};
