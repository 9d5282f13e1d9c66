#pragma once
#include "engine/scene/Component.h"

class LevelManager;
class Player;

// The base of the hero's own parts: components of his node that work on his public fields.
class PlayerPart : public Component {
protected:
    static Player& hero();
    static LevelManager& level();
};
