#pragma once
#include "engine/scene/Component.h"

// On the piece that leads from one scene into the next: each time it shows, another of its groups of coins lies there.
class SceneTransition : public Component {
public:
    std::vector<Ref<Node>> coinGrounp;
    void hideCoins();
    void enabled() override;
    static void describe(Description<SceneTransition>& d);
};
