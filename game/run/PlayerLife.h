#pragma once
#include "engine/scene/Component.h"

// How the hero loses hit points, dies, comes back, and how his win is told.
class PlayerLife : public Component {
public:
    static void describe(Description<PlayerLife>& d);
};
