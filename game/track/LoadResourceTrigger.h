#pragma once
#include "engine/scene/Component.h"

// On the piece that the hero crosses while the endless run changes its scene: once nothing else is laid any
// more, the old scene's things make way for the new one's.
class LoadResourceTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<LoadResourceTrigger>& d);
};
