#pragma once
#include "engine/scene/Component.h"
#include "game/run_screens/qte/BossHitObject.h"
#include "game/run_screens/qte/QTEResultEvent.h"

class Tween;

// The battle's tap target: it wants several taps before its time is up, reports once and destroys itself. The
// battle's display makes it from screens/run_screens/parts/boss_hit_pve and sets the public fields.
class BossHitPve : public Component {
public:
    float lifeTime = 2.5f;
    int clickCountMax = 1;                     // taps still needed
    Ref<Node> Finger;                          // shown in the teaching battle
    BossQTEState state = BossQTEState::Great;  // until it is done

    void OnClickBoss();
    void started() override { showTime(); }
    void frameStep(float dt) override;
    static void describe(Description<BossHitPve>& d);

private:
    void showTime();
    void finish(BossQTEState grade);

    BossHitObject mQTE;
    Ref<Tween> clickTweenScale;
    float passTime = 0;
};
