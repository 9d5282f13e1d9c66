#pragma once
#include "engine/scene/Component.h"

class Shout;

// The banners of a forest boss: one while it prepares a barrage, and one just before it can be attacked.
class BossCues : public Component {
public:
    void created() override;  // the bosses wait for as long as their banner is shown
    void disabled() override;
    void frameStep(float dt) override;
    static void describe(Description<BossCues>& d);

private:
    Ref<Node> danger;
    Ref<Shout> ready;
};
