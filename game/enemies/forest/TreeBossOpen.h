#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"

class ClipPlayer;

// A forest boss's entrance: the default clips of boss and camera play while its node is shown, then it calls back once.
class TreeBossOpen : public Component {
public:
    ::Callback<> OnBossEvent;

    void enabled() override;
    void frameStep(float dt) override;
    static void describe(Description<TreeBossOpen>& d);

private:
    Ref<ClipPlayer> bossAni, cameraAni;
    float totalTime = 0, curTime = 0;
};
