#pragma once
#include "engine/base/Current.h"
#include "engine/scene/Node.h"

class Camera;

// What the hero's figure, skill objects and the input reader need of a battle, where no run hero exists. The
// battle implements it; `BattleScene::present()` is true for as long as that object lives.
class BattleScene : public Current<BattleScene> {
public:
    virtual Ref<Camera> camera() = 0;                        // through which the boss is seen
    virtual void SkillFingerHitBoss(Point hitPoint) = 0;     // a tap on a volume of the layer "PVEBoss"
    virtual Ref<Node> getObject(std::string_view name) = 0;  // a hidden effect from the battle's pool, or null
    virtual void addObject(Node& part) = 0;                  // takes back the effect to which this node belongs
    virtual int rivalLevel() = 0;                            // of the rival's hero

protected:
    BattleScene() = default;
    ~BattleScene() = default;
};
