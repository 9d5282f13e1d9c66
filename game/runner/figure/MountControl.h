#pragma once
#include "engine/scene/Component.h"

class Bullet;

// One muzzle of the mount gun.
struct BulletInfo {
    Ref<Node> bulletTrans, effect;  // its place and its flash
    float effectTime = 0.1f, curTime = 0;
    static void describe(Description<BulletInfo>& d);
};

// A gun that fires salvos of homing bullets from its muzzles in turn. Its owner calls Logic in each step.
class MountControl : public Component {
public:
    Ref<Node> bullet;  // hidden; copied for each shot
    std::vector<BulletInfo> bullets;
    float bulletTime = 8;     // share of the way to its target that a bullet covers in a second
    float bulletSpeed = 400;  // of one without a target
    float maxDistance = 600;  // ahead of the hero, where a bullet ends

    bool OnStart(int count, float interval);  // false: the gun is hidden, and nothing is fired
    void Logic(float dt);
    bool CheckPlayOver() const { return !inPlay() || curBulletCount >= bulletCount; }
    void enabled() override;
    void disabled() override;
    static void describe(Description<MountControl>& d);

private:
    void Fire();
    bool fly(Bullet& shot, float dt) const;  // false: it has ended

    std::vector<Ref<Bullet>> bulletList;
    std::size_t bulletIndex = 0;  // the next muzzle
    int bulletCount = 0, curBulletCount = 0;
    float interval = 0, curTime = 0;
};
