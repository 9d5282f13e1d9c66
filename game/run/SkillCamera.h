#pragma once
#include "game/core/Callback.h"
#include "engine/scene/Component.h"

class ClipPlayer;
class EnemySquare;

// The close-up when a skill or weapon is picked up: a pooled thing named "SkillCamera", armed before it is
// shown. The hero runs on, his camera waits; at the end it calls back once and returns to the pool.
class SkillCamera : public Component {
public:
    Ref<ClipPlayer> ani;
    Ref<EnemySquare> enemySquare;      // enemies that it lets appear
    void SetSkillEvent(int animationId, CallBack_Void callback, bool isWeapon, int skillId);
    void SetGamePause(bool pause);
    void Init();
    static void describe(Description<SkillCamera>& d);
};
