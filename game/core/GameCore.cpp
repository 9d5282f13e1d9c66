#include "game/core/GameCore.h"
#include "engine/scene/Stage.h"

GameCore::~GameCore() {
    for (Node& node : Stage::current().root().children())
        node.destroy();                                // while what they save and take leave of is still there
    Stage::current().finish();
}
