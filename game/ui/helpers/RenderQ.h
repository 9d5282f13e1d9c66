#pragma once
#include "engine/scene/Component.h"

// Fixes the draw order of the model or the particles on its node among transparent things. Higher numbers are
// drawn later, and 3000 is the order that everything has by itself. A changed number is applied in the next frame.
class RenderQ : public Component {
public:
    int renderQueue = 3100;

    void created() override { apply(node()); }
    void frameStep(float) override;
    static void describe(Description<RenderQ>& d);

protected:
    virtual Node& changed() const { return node(); }  // gets the numbers after the first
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
