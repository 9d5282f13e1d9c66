#pragma once
#include "game/basics/SideValue.h"
#include "game/enemies/bosses/Parabola.h"
#include "game/runner/fight/Swiped.h"

// A stone that the escort boss throws at the hero. It flies in the bus's frame, and a finger or a skill breaks it.
class BossStone : public Swiped {
public:
    void Initalization(float shift);  // it sets out from where it is; `shift` is how far it swerves
    void Logic(float dt);             // the boss steps it
    void OnHurt();                    // once
    bool CheckDead() const { return isDead; }
    bool CheckObjectRecycle() const { return isDead && curTime >= deadTime; }
    void OnSwipe(bool isLeft, Point place) override;
    static void describe(Description<BossStone>& d);

private:
    // Set in the template
    Ref<Node> relive, deadEffect, normalAttack;  // the whole stone, its splinters, and what a finger hits
    float totalTime = 1.5f, deadTime = 0.6f;
    float slideTime = 0.3f;  // seconds until it can be struck
    SideFloatValue height;   // of the flight's apex

    Parabola sideways, upwards;
    float levelSpeed = 0, curTime = 0;
    bool isDead = false;
};
