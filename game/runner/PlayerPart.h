#pragma once
#include "engine/scene/Component.h"

class Player;
class RunLevel;

// The base of components that work on the hero's public fields: his own parts, and whatever on the road acts on him.
class PlayerPart : public Component {
protected:
    static Player& hero();
    static RunLevel& level();
    static void show(const Ref<Node>& part, bool shown);  // if there is one
    static void playEffect(const Ref<Node>& effect);      // its particles, and its sound if it has one and sound is on
};
