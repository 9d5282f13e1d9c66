#pragma once
#include "engine/scene/Component.h"

// The forest's tree boss.
class TreeBoss : public Component {
public:
    static void ClearEnemy();  // the hero revives: its runners go
    static void describe(Description<TreeBoss>& d);
};
