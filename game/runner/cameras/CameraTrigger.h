#pragma once
#include "engine/scene/Component.h"

// From here on the camera uses the settings of zone `toLevel`.
class CameraTrigger : public Component {
public:
    int toLevel = 6;
    void volumeEntered(Volume& other) override;
    static void describe(Description<CameraTrigger>& d);
};
