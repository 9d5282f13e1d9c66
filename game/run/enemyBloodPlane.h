#pragma once
#include "engine/draw/Drawable.h"

class Text3D;

// What is left of an enemy, and the small bar above it. The bar drains after `curValue` whenever that is lowered, and
// doesn't follow a rise. It appears with the first blow, and with it the level, if a Text3D lies below it.
// The run reaches it through IGameInterface, as all bars.
class enemyBloodPlane : public Drawable {
public:
    float MaxValue = 1, curValue = 1;
    float width = 12;        // of the whole bar, in units of the world
    bool showsFull = false;  // it is seen before the first blow, too

    void Reset(float Value, int blood_level);
    void SetReduceBlood(float value) { curValue = value; }
    bool lose(int hitpoints);  // true: nothing is left
    void setReduceSpeed(float speed) { bloodReduceSpeed = speed; }
    float fill() const { return shown; }  // the share of the bar that is drawn now

    void frameStep(float dt) override;
    void draw(DrawList& list) override;
    static void describe(Description<enemyBloodPlane>& d);

private:
    bool seen() const { return shown > 0 && (preValue < MaxValue || showsFull); }
    void showLevel();

    float bloodReduceSpeed = 0.5f;  // seconds of one drain
    float preValue = 1;             // towards which it drains
    float shown = 1, drain = 0;     // shares of the bar; the second for each second
    Ref<Text3D> enemy_level;
};
