#include "game/run/lessons/GuideSignTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/runner/GuideSign.h"
#include "game/runner/Player.h"

void GuideSignTrigger::volumeEntered(Volume& other) {
    if (other.node().tag == Constants::TAG_PLAYERCOLLIDER)
        hero().guideSign->OnStart(node().localScale().x > 0 ? 2 : 0, node().worldTurn() * Vec3{1, 0, 0}, speed);
}
void GuideSignTrigger::describe(Description<GuideSignTrigger>& d) { FIELDS(d, speed); }
