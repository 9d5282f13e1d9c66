#pragma once
#include "engine/scene/Component.h"

// For a clip's event: leads the run's camera aside, up and back, to where a death is best seen.
class DeadCamera : public Component {
public:
    float shift = 0, height = 0, distance = 0;
    void SetCameraMove();
    static void describe(Description<DeadCamera>& d);
};
