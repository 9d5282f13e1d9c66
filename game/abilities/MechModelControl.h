#pragma once
#include "engine/scene/Component.h"

class ModelControl;

// The mech in which the hero sits for his greatest blow.
class MechModelControl : public Component {
public:
    static Ref<MechModelControl> initModel(Node& parent);      // made below it
    void initModelPlayer(Node& figure);                // he takes the seat
    void initModelForUI(Node& figure, Ref<ModelControl> control);
    void PlaySkill();
    static void describe(Description<MechModelControl>& d);
};
