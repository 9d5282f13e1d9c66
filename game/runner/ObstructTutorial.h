#pragma once
#include "game/runner/PlayerPart.h"

// The stop at a teaching spot: the hero slows down and waits, and only the move that is taught works.
class ObstructTutorial : public PlayerPart {
public:
    static constexpr int TYPE_LEFT = 1, TYPE_RIGHT = 2, TYPE_UP = 4, TYPE_DOWN = 8;

    float totalTime = 0.4f;  // seconds until he stands
    bool isSlowDown = false;

    bool IsCurrentType(int moves) const;  // allowed: always, outside protected roads
    void SetCurrentType(int moves);
    void AddCurrentType(int moves) { curType |= moves; }
    void SetSlowDown();
    bool CheckSlowDown() const { return isSlowDown; }
    float GetSpeed(float dt);  // his speed in this step while `isSlowDown`
    void Reset();              // he has made the move: he runs on
    static void describe(Description<ObstructTutorial>& d);

private:
    int curType = 0;
    float initSpeed = 0, curTime = 0;
};
