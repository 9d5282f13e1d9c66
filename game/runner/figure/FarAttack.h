#pragma once
#include "engine/scene/Component.h"

// A figure's blow that reaches ahead: the event "Launch" of its clip calls `Create`, which lets a shot go.
class FarAttack : public Component {
public:
    std::string projectile;  // a template; the shot ends itself
    Ref<Node> start;
    bool hasCreated = false;
    void Create();
    static void describe(Description<FarAttack>& d);
};
