#pragma once
#include "engine/scene/Component.h"

class EnemyBase;

// Where a road enemy touches others: it hurts the hero or the bus, or dies of what protects them.
class CollisionTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<CollisionTrigger>& d);

private:
    static bool isProtected(bool rushToo);
    static void useProtection();  // one hit of it
    static void meetBus(EnemyBase& enemy);
    static void meetHero(EnemyBase& enemy);
};
