#pragma once
#include "engine/scene/Component.h"

class ReverseEnemy;

// Lets the fleeing boss run for as long as its own node is shown, unless the scene wants it to stand still.
class ReverseEnemyManager : public Component {
public:
    Ref<ReverseEnemy> reverseEnemy;
    bool isReverseEnemy = true;

    void enabled() override;
    void disabled() override;
    static void describe(Description<ReverseEnemyManager>& d);
};
