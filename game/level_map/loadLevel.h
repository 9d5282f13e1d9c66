#pragma once
#include "engine/scene/Component.h"

// A button script that leads to the map. The button's node is named after the screen that it leaves.
class loadLevel : public Component {
public:
    void onClick();
    static void describe(Description<loadLevel>& d);
};
