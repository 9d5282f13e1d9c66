#pragma once
#include "engine/scene/Component.h"

// Sets the draw order of the model or particles on its node among transparent objects. Higher numbers are drawn later;
// 3000 is the default order. A changed number is applied in the next frame.
class RenderQ : public Component {
public:
    int renderQueue = 3100;

    void created() override { apply(node()); }
    void frameStep(float) override;
    static void describe(Description<RenderQ>& d);

protected:
    virtual Node& changed() const { return node(); }  // to which later changes are applied
    void apply(Node& target);

private:
    int PrerenderQueue = 0;  // applied last
};

// The same, for flat skeletal figures too.
class RenderQueueSetter : public RenderQ {
public:
    static void describe(Description<RenderQueueSetter>& d);
};

// The same, but a changed number goes to `targetMat` instead of its own node.
class TargetMatQueue : public RenderQ {
public:
    Ref<Node> targetMat;
    static void describe(Description<TargetMatQueue>& d);

private:
    Node& changed() const override { return *targetMat; }
};
