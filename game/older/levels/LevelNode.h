#pragma once
#include "engine/scene/Component.h"

class ModelLevelPosition;

// For laying out the map: a pointer drags the level nodes, and their places are written back into the layout.
class LevelNode : public Component {
public:
    static Ref<Node> levelUnder(Vec2 ofCanvas);  // the touch area there, if its name begins with "Level"

    void inputStep() override;
    static void describe(Description<LevelNode>& d);

private:
    Ref<ModelLevelPosition> layout;
    Ref<Node> selectedNode;
};
