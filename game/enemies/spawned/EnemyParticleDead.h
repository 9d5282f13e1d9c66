#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"
#include "game/core/Callback.h"

class ClipPlayer;
class Enemy;

// The last of a spawn-point enemy: a clip if there is one, then particles, and then it is recycled.
class EnemyParticleDead : public Component {
public:
    void SetEnemyDeadListener(::Callback<> whenOver, Enemy& dying);
    void SetAnimation(Ref<ClipPlayer> clips, Enemy& dying);
    void Reset();
    void animationStep(float dt) override;
    static void describe(Description<EnemyParticleDead>& d);

private:
    void burst();

    SoundClip bombSound;
    ::Callback<> listener;
    Ref<ClipPlayer> ani;
    Ref<Enemy> enemy;
    float duration = 0, curTime = 0;
};
