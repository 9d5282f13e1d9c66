#pragma once
#include "engine/draw/Drawable.h"

// What is left of an enemy, and the small bar above it that shows it. The bar appears with the first blow.
// The run reaches it through IGameInterface, as all bars.
class HealthBar : public Drawable {
public:
    float width = 12;  // of the whole bar, in units of the world
    void reset(int hitpoint, int level);
    bool lose(int hitpoints);  // true: it is empty now
    void set(int value);
    int value() const { return left; }

    void draw(DrawList& list) override;
    static void describe(Description<HealthBar>& d);

private:
    int full = 1, left = 1;
};
