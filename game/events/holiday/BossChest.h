#pragma once
#include "engine/scene/Component.h"
#include <vector>

class Skeleton2D;
struct QuenthRwdVO;

// The holiday boss's chest with the rewards that fly out of it and back. Whatever takes time returns its seconds.
class BossChest : public Component {
public:
    void fill(const std::vector<QuenthRwdVO>& rewards);  // as many as it has slots
    void showShut();
    void showOpen();  // glowing, with the rewards above it
    float open();
    float shut();
    float rewardsOut();
    float rewardsIn();
    static void describe(Description<BossChest>& d);

private:
    float play(const char* animation);
    float moveRewards(bool out, float seconds);

    Ref<Skeleton2D> box;
    Ref<Node> BoxLight, rewards;
    Vec2 row;  // of the rewards: the distance between two, and their height above the chest's foot
    int count = 0;
};
