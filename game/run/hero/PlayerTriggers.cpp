#include "game/run/hero/PlayerTriggers.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/facade/NimUIInterface.h"
#include "game/run/Constants.h"
#include "game/run/GameConfig.h"
#include "game/run/hero/Player.h"
#include "game/track/MapManager.h"
#include "game/track/RoadManager.h"
#include "game/track/RoadUtil.h"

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
