#pragma once
#include "engine/scene/Component.h"

// Makes a node stand for a named part of the nearest model above: the part is seen while the node is
// shown. So that rules may switch armour, wings and weapons as they switch any node.
// Two nodes may stand for one part, say a solid and a see-through look of it: the one shown last counts.
class ModelPart : public Component {
public:
    std::string part;                  // empty: the part is called as the node
    Colour colour;                     // times the part's own; a: see-through

    void enabled() override;
    void disabled() override;
    static void describe(Description<ModelPart>& d);
};
