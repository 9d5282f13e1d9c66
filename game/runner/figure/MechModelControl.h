#pragma once
#include "engine/scene/Component.h"

class ModelControl;

// The mech in which the hero sits for his greatest blow. Screens seat a hero in one, too.
class MechModelControl : public Component {
public:
    static Ref<MechModelControl> initModel(Node& parent);             // made below it
    void initModelPlayer(Node& figure);                               // seats the node that holds the hero's figure; setParent takes it out again
    void initModelForUI(Node& figure, Ref<ModelControl> model = {});  // it is the mech's from now on; the one before is destroyed
    void PlaySkill();
    void PlayStand();
    static Ref<Node> FindChildByName(const Node& node, std::string_view name) { return node.below(name); }
    void DestroyRole();
    static void describe(Description<MechModelControl>& d);

private:
    Ref<Node> m_transformParent, m_objectRole;  // the seat, and the figure in it
    Ref<ModelControl> m_modelControl;           // of a hero seated for a screen
};
