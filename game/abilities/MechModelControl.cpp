#include "game/abilities/MechModelControl.h"
#include "game/abilities/ModelControl.h"
#include "engine/scene/Description.h"

Ref<MechModelControl> MechModelControl::initModel(Node&) { return {}; }
void MechModelControl::initModelPlayer(Node&) {}
void MechModelControl::initModelForUI(Node&, Ref<ModelControl>) {}
void MechModelControl::PlaySkill() {}
void MechModelControl::describe(Description<MechModelControl>& d) { d.plain(); }
