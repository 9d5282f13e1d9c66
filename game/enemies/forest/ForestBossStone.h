#pragma once
#include "game/enemies/forest/BossMissile.h"
#include "game/enemies/forest/ForestRecords.h"

// A stone of the stone boss. It flies in a curve, away from the others of its throw.
class ForestBossStone : public BossMissile {
public:
    void SetStartPosition(Point start, std::vector<Vec3>& stonesPos, int level);  // adds its own offset to the list
    void SetStartSpeed(Point start, Point end);
    Vec3 GetMoveOffset(float time) const { return startSpeed * time + pull * (time * time / 2); }
    static bool CheckStonesDistance(const std::vector<Vec3>& others, Vec3 offset);
    void turnModel(Vec3 degrees);
    void PlayStand();
    void PlayDead();
    static void describe(Description<ForestBossStone>& d);

private:
    void fly(float dt) override;
    float burst() override;

    Ref<Node> effect;                                      // its trail
    std::vector<StoneLevelAttribute> stoneLevelAttribute;  // by boss level
    StoneLevelAttribute curStoneLevel;
    Vec3 startSpeed, pull;
};
