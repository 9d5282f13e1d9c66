#pragma once
#include "engine/draw/Drawable.h"

class Text3D;

// The hit points of an enemy, and the small health bar above it. When `curValue` is lowered the bar drains towards it; it
// doesn't follow a rise. A Text3D below this node shows the enemy's level. The run reaches it through IGameInterface, like
// all health bars.
class enemyBloodPlane : public Drawable {
public:
    float MaxValue = 1, curValue = 1;
    float width = 12;  // of the whole bar, in units of the world

    void Reset(float Value, int blood_level);
    void SetReduceBlood(float value) { curValue = value; }
    bool lose(int hitpoints);  // returns true when none are left
    void setReduceSpeed(float speed) { bloodReduceSpeed = speed; }
    float fill() const { return shown; }  // the share of the bar that is drawn now

    void frameStep(float dt) override;
    void draw(DrawList& list) override;
    static void describe(Description<enemyBloodPlane>& d);

private:
    bool seen() const { return shown > 0; }
    void showLevel();

    float bloodReduceSpeed = 0.5f;  // seconds of one drain
    float preValue = 1;             // towards which it drains
    float shown = 1, drain = 0;     // shares of the bar; the second for each second
    Ref<Text3D> enemy_level;
};
