#pragma once
#include "engine/scene/Component.h"

class RoadEnemy;

// A shot of the mount gun. It picks the nearest road enemy that no other shot has picked.
class Bullet : public Component {
public:
    float minDistance = 30;  // a target is at least this far ahead of the hero
    Ref<RoadEnemy> enemy;

    void FindNearestEnemy();
    static void describe(Description<Bullet>& d);
};
