#include "game/core/GameCore.h"
#include "engine/scene/Stage.h"

void GameCore::endScene() {
    for (Node& node : Stage::current().root().children())
        node.destroy();  // while everything that they use in removed() still exists
    Stage::current().finish();
}
