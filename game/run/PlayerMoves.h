#pragma once
#include "engine/scene/Component.h"

class Player;

// What the hero does with a gesture in his fixed step: lane, jump, slide, attack; the clip that follows
// from it, and how fast he runs.
class PlayerMoves : public Component {
public:
    static void describe(Description<PlayerMoves>& d);
};
