#pragma once
#include "engine/scene/Component.h"

// On a volume in front of the hero: tells whether an enemy is within arm's length in this frame.
class PlayerAttackTrigger : public Component {
public:
    bool IsCollideWithEnemy() const { return isCollideWithEnemy; }
    void volumeEntered(Volume&) override { isCollideWithEnemy = true; }
    void volumeInside(Volume&) override { isCollideWithEnemy = true; }
    void lateStep(float) override { isCollideWithEnemy = false; }
    static void describe(Description<PlayerAttackTrigger>& d);

private:
    bool isCollideWithEnemy = false;
};
