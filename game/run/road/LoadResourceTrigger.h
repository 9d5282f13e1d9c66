#pragma once
#include "engine/scene/Component.h"

// On the transition piece of the endless run. Once nothing but transition pieces is laid, it has the old scene's
// templates swapped for the new one's after the next batch. On the layer "Track".
class LoadResourceTrigger : public Component {
public:
    static void ChangeScene();
    void volumeEntered(Volume& other) override;
    static void describe(Description<LoadResourceTrigger>& d);
};
