#pragma once
#include "engine/scene/Component.h"

// The flashes where a hero's blows land: they run on with him and go when their particles have ended, or
// when he dies. Clip events call `Create` at the moment of the blow.
class HitPointEffect : public Component {
public:
    Ref<Node> hitPoint;  // is copied for each blow
    void Create();
    void ClearAllParticles();
    static bool CheckParticlePlayEnd(const Node& flash);
    void fixedStep(float dt) override;
    void removed() override { ClearAllParticles(); }
    static void describe(Description<HitPointEffect>& d);

private:
    std::vector<Ref<Node>> list;  // the oldest first
};
