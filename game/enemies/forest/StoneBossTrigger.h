#pragma once
#include "engine/scene/Component.h"

// On the body of either forest boss: the super skill kills it at once. Other skills do nothing to it.
class StoneBossTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<StoneBossTrigger>& d);
};
