#pragma once
#include "engine/scene/Component.h"

// The entrance of a spawn-point enemy that drops from above.
class EnemyAppear : public Component {
public:
    void OnStart();
    void Reset();  // hidden at the top
    bool CheckAppearEnd() const { return isAppearEnd; }
    void created() override { initPos = model->localPosition(); }
    void disabled() override;
    void frameStep(float dt) override;
    static void describe(Description<EnemyAppear>& d);

private:
    Ref<Node> model, normalAttack;
    float height = 0, startSpeed = 0, gravity = 0;

    Vec3 initPos;
    float curTime = 0;
    bool isAppearEnd = true;
};
