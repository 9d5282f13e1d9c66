#pragma once
#include "engine/scene/Component.h"

class Model;

// Attaches its node to a joint of the nearest model above: a weapon in the hand, an effect on the chest. For an offset from
// the joint, use a child node.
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
