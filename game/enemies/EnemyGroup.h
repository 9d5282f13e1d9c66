#pragma once
#include "engine/scene/Component.h"

// The groups of enemies that may stand on a piece of road, one at a time.
class EnemyGroup : public Component {
public:
    std::vector<Ref<Node>> enemys;  // entry i is group i + 1; its children are places for enemies and pickups
    bool isPressed = false;         // a finger has come down on one of its enemies since the piece was laid
    void enabled() override { isPressed = false; }
    static Ref<Node> of(const Node& piece, int group);  // without groups the piece's child "Enemy"; may be null
    static void describe(Description<EnemyGroup>& d);
};
