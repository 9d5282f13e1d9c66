#include "game/level_map/ModelLevelPosition.h"
#include "engine/scene/Description.h"
#include "game/level_map/TextingLevel.h"

Vec2 ModelLevelPosition::ofLevel(int placeInChapter, int levels) const {
    const int last = int(levelNodesPos.size()) - 1;
    const float along = clamp(float(placeInChapter * last) / float(max(levels - 1, last)), 0.0f, float(last));
    const Vec2 below = levelNodesPos.at(std::size_t(along)), above = levelNodesPos.at(std::size_t(min(int(along) + 1, last)));
    return below + (above - below) * (along - float(int(along)));
}

void ModelLevelPosition::refreshLine() {
    const std::size_t lines = std::size_t(parent->children().count());
    std::size_t next = 0;
    for (Node& line : parent->children())
        if (++next < min(lines, levelNodesPos.size()))
            line.component<TextingLevel>()->RefreshLine(levelNodesPos[next]);
}

void ModelLevelPosition::describe(Description<ModelLevelPosition>& d) {
    FIELDS(d, parent, specialParent);
    MESSAGES(d, refreshLine);
}
