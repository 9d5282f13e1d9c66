#include "game/run/PlayerTriggers.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/facade/NimUIInterface.h"
#include "game/run/road/MapManager.h"
#include "game/run/road/RoadManager.h"
#include "game/run/road/RoadUtil.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"

void PlayerTriggers::volumeEntered(Volume& other) {
    Node& marker = other.node();
    if (hero().isRestart)
        return;
    if (marker.tag == Constants::TAG_END) {
        Node* place = &marker;
        for (Node& child : marker.children()) {
            place = &child;
            break;
        }
        hero().reviveTrans = place->worldPosition();
    }
    if (choosesBranch(marker))
        MapManager::self->TriggerEnd(marker);
    if (marker.tag == Constants::TAG_MECH)
        guideToMech(marker);
}

// The piece on which the endless run waits for its next scene has a marker of its own; everywhere else "end1" and "end2" do.
bool PlayerTriggers::choosesBranch(const Node& marker) const {
    if (marker.tag != Constants::TAG_START && marker.tag != Constants::TAG_END)
        return false;
    const Ref<RoadUtil> piece = GameConfig::GetRoadInScene<RoadUtil>(marker);
    const std::vector<std::string>& scene = RoadManager::self->scene3;
    if (piece && scene.size() > 1 && piece->node().name == scene[1])
        return marker.tag == Constants::TAG_START && marker.name == "start_cab";
    return marker.tag == Constants::TAG_END && marker.name.size() > 3 && marker.name != "end_cab";
}

void PlayerTriggers::guideToMech(Node& mech) {
    mech.setActive(false);
    NimUIInterface::instance->setGameRunPause(true);
    GameConfig::gameInterface->SetGuidMech([] { NimUIInterface::instance->setGameRunPause(false); });
}

void PlayerTriggers::describe(Description<PlayerTriggers>& d) { d.plain(); }
