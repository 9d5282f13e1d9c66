#pragma once
#include "engine/scene/Component.h"

// A value shown as a row of lit and dark pictures: stars, or the steps of a bar. It makes its sprites itself.
//
//     <PipRow count="5" lit="star" dark="star_black" size="40" step="44"/>
class PipRow : public Component {
public:
    // Pips that are lit by this call pop, if `celebrate` is set.
    void setValue(int value, bool celebrate = false);
    int value() const { return shown; }

    void created() override { setValue(shown); }
    static void describe(Description<PipRow>& d);

private:
    void makePips();

    int count = 5;
    std::string lit = "level_bar", dark = "level_bar_black";
    Vec2 size;
    float step = 30;  // from one pip to the next; the row is centred on its node
    int shown = 0;
};
