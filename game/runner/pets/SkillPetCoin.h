#pragma once
#include "game/runner/skills/SkillObject.h"

// Flies ahead of the hero and lays rows of coins, which come to him by themselves. In a battle it counts
// from where it was released, and the coins fly back there.
class SkillPetCoin : public SkillObject {
public:
    float moveSpeed = 320;  // faster than the hero by so much
    int row = 10, column = 3;
    float levelInterval = 12, verticalInterval = 24;  // between coins side by side; between rows
    float distanceToPlayer = 60;                      // of the first row
    float coinDistance = 110;                         // from where a coin comes to him
    float offset_z = 30;                              // how far ahead it is set free
    bool isNeedRecycle = false;                       // the pool has it back after the last row; else it only hides

    void SetRecycleFlag(bool flag) { isNeedRecycle = flag; }
    void enabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<SkillPetCoin>& d);

private:
    void layRow();
    void layCoin(Point place);

    Point target;   // where it was released
    Point origin;   // below the hero when the first row was laid
    int index = 0;  // of the next row
    int coins = 0;  // their number among the rows of Coins
};
