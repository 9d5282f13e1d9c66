#pragma once
#include "game/basics/SideValue.h"
#include "game/runner/PlayerPart.h"

class ModelControl;

// The companion hero who runs beside the hero where a run has one.
class FollowMan : public PlayerPart {
public:
    float shift = 8, distance = -12;  // from the hero: to the companion's right, and ahead
    Ref<ModelControl> modelControl;
    SideFloatValue skillTime{5, 10};  // seconds between two turns of his skill timer

    void Initalization();
    void Logic(float dt);  // RunDirector calls it in each fixed step
    void PlayAttack();
    Ref<Node> GetPlayerTransform();  // whom an enemy aims at: him or the hero, each as often
    float untilSkill() const { return totalSkillTime - curSkillTime; }
    static void describe(Description<FollowMan>& d);

private:
    void restartSkillTimer();

    float curSkillTime = 0, totalSkillTime = 0;
    float behind = 0;  // his place, after the win
};
