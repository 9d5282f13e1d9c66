#pragma once
#include "engine/scene/Component.h"

// Lets the enemies around a pickup appear group by group, as its close-up goes on.
class EnemySquare : public Component {
public:
    void SetEnemyModel();              // holds them back
    void Logic(float dt);              // the close-up calls it each frame
    static void describe(Description<EnemySquare>& d);
};
