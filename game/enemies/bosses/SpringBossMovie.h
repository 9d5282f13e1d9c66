#pragma once
#include "engine/scene/Component.h"

// The movie before a player's very first run.
class SpringBossMovie : public Component {
public:
    Ref<Node> camera;
    void Initalization();  // it begins
    void Logic(float dt);  // the hero does nothing else meanwhile
    bool CheckMovieStart() const { return false; }
    void Reset();
    static void describe(Description<SpringBossMovie>& d);
};
