#pragma once
#include "engine/scene/Component.h"

class Model;

// Makes a node stand for a named part of the nearest model above: the part is seen while the node is
// shown. So rules switch armour, wings and weapons as they switch any node.
// Two nodes may stand for one part, say for a solid and a transparent look: the one shown last counts.
class ModelPart : public Component {
public:
    std::string part;  // empty: the part is called as the node
    Colour colour;     // times the model's; a is the opacity

    void enabled() override;
    void disabled() override;
    static void describe(Description<ModelPart>& d);

private:
    friend class Model;  // hides the parts whose nodes are hidden from the start
    const std::string& name() const { return part.empty() ? node().name : part; }
    Ref<Model> model;
};
