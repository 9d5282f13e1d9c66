#pragma once
#include "engine/scene/Component.h"

// One swap of materials: on the node named `parent`, each old material makes way for the new one at the same index.
struct MaterialsInfo {
    std::string parent;
    std::vector<std::string> oldMaterial, newMaterial;

    static void describe(Description<MaterialsInfo>& d);
};

// An author's list of the nodes whose materials were swapped. It is data only; the run doesn't read it.
class MaterialsChanged : public Component {
public:
    std::vector<Ref<Node>> parent;

    static void describe(Description<MaterialsChanged>& d);
};
