#include "game/core/GameCore.h"
#include "engine/scene/Stage.h"

void GameCore::endScene() {
    for (Node& node : Stage::current().root().children())
        node.destroy();  // while what they save and take leave of is still there
    Stage::current().finish();
}
