#pragma once
#include "engine/scene/Component.h"
#include "game/boot/drive/RunWatch.h"

enum class Gesture;

// Plays as an attentive player would: steers the hero past what lies ahead and after the coins, jumps bars and slides below
// others. Where fingers strike, it strikes the nearest enemy, no faster than a finger does. With less skill it is slower, sees
// enemies later, and some of its strokes and moves fail. A tester's tool.
class AutoPlay : public Component {
public:
    struct Skill {
        double strokesASecond = 10.0 / 3;
        float missedStrokes = 0, missedMoves = 0;  // share of all
        double notices = 0;                        // seconds from the first enemy in reach, after a while without any, to the first stroke
    };
    static void start(const Skill& skill);  // also anew, with other skill
    static void stop();

    RunWatch watch;  // since the start
    void inputStep() override;
    static void describe(Description<AutoPlay>& d);

private:
    void steer();
    void move(Gesture gesture);
    void learn();
    void strike();

    Skill skill;
    double lastStrike = 0, lastSlip = 0, lastQuiet = 0;  // game time; at the last one nothing was in reach
};
