#pragma once
#include "engine/scene/Component.h"

class StoryTauntEnemy;

// Puts the mocking enemy on this piece of road. He runs off when the hero comes here.
class StoryTauntTrigger : public Component {
public:
    Ref<Node> enemyTrans;  // his place; he looks back from it
    void enabled() override;
    void disabled() override;
    void volumeEntered(Volume& other) override;
    static void describe(Description<StoryTauntTrigger>& d);

private:
    static Ref<StoryTauntEnemy> enemy();
};
