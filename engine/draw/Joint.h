#pragma once
#include "engine/scene/Component.h"

class Model;

// Keeps its node on a joint of the nearest model above: a weapon in the hand, an effect on the chest.
// What should stand beside the joint lies below that node.
class Joint : public Component {
public:
    std::string joint;  // empty: the joint is called as the node

    void enabled() override;
    void disabled() override;
    static void describe(Description<Joint>& d);

private:
    friend class Model;
    const std::string& name() const { return joint.empty() ? node().name : joint; }
    void follow();  // the model calls it when it has moved
    Ref<Model> model;
};
