#pragma once
#include "engine/base/Vec.h"
#include <string>

class EnemyManager;

// The flight of a spawn-point enemy that its killing blow has thrown up. It dies where it comes down.
class EnemyFlyNormal {
public:
    enum State { STATE_NONE, STATE_UP, STATE_STAY, STATE_HURT, STATE_FALL, STATE_DEAD };

    explicit EnemyFlyNormal(EnemyManager& manager) : manager(manager) {}
    void OnStart();
    void SetState(State state);
    bool Logic(float dt);  // false when it is not in the air
    void OnHurt() { SetState(STATE_HURT); }
    bool CheckEnemyCanAttack() const { return canAttack; }

    // Of a throw that reaches this height after this time.
    static float GetGravity(float height, float time) { return -2 * height / (time * time); }
    static float GetStartSpeed(float height, float time) { return height / time - GetGravity(height, time) * time / 2; }
    static float heightAt(float now, float height, float time) {
        return GetStartSpeed(height, time) * now + GetGravity(height, time) * now * now / 2;
    }

private:
    void begin(const std::string& clip);

    EnemyManager& manager;
    State curState = STATE_NONE;
    Point initPosition;
    float time = 0, totalTime = 0, curflyHurtTime = 0, height = 0;
    bool canAttack = false;
};
