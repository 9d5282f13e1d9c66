#pragma once
#include "engine/scene/Component.h"

class Label;
class Sprite;

// An enemy's blood bar made of widgets: the fill shrinks after `curValue` whenever that is lowered.
class enemyBlood : public Component {
public:
    float MaxValue = 0, curValue = 0;

    void Reset(float Value, int blood_level);
    void setReduceSpeed(float speed) { bloodReduceSpeed = speed; }

    void frameStep(float dt) override;
    static void describe(Description<enemyBlood>& d);

private:
    Ref<Sprite> blood;
    Ref<Label> enemy_level;         // its parent is the badge, which goes when he is dead
    float bloodReduceSpeed = 0.5f;  // seconds of one drain
    float reginalWidth = 0, preValue = 0;
    bool startblood = true;
};
