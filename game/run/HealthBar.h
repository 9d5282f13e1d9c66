#pragma once
#include "engine/draw/Drawable.h"

class Text3D;

// What is left of an enemy, and the small bar above it that shows it. The bar appears with the first blow,
// and with it the level, if a Text3D lies below it.
// The run reaches it through IGameInterface, as all bars.
class HealthBar : public Drawable {
public:
    float width = 12;        // of the whole bar, in units of the world
    bool showsFull = false;  // it is seen before the first blow, too
    void reset(int hitpoint, int level);
    bool lose(int hitpoints);  // true: it is empty now
    void set(int value);
    int value() const { return left; }

    void draw(DrawList& list) override;
    static void describe(Description<HealthBar>& d);

private:
    bool seen() const { return left > 0 && (left < full || showsFull); }

    int full = 1, left = 1;
    Ref<Text3D> levelText;
};
