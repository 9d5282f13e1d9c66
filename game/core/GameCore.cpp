#include "game/core/GameCore.h"
#include "engine/scene/Stage.h"
#include "game/core/PaidDay.h"

GameCore::GameCore() { PaidDay::noteToday(); }
void GameCore::endScene() {
    for (Node& node : Stage::current().root().children())
        node.destroy();  // while everything that they use in removed() still exists
    Stage::current().finish();
}
