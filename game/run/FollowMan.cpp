#include "game/run/FollowMan.h"
#include "game/abilities/ModelControl.h"
#include "engine/scene/Description.h"

void FollowMan::Initalization() {}
void FollowMan::Logic(float) {}
void FollowMan::PlayAttack() {}
Ref<Node> FollowMan::GetPlayerTransform() { return &node(); }
void FollowMan::describe(Description<FollowMan>& d) { d.plain(); }
