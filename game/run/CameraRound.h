#pragma once
#include "engine/scene/Component.h"

// The camera that circles the hero when he has won.
class CameraRound : public Component {
public:
    float getDistance() const;         // how far the hero runs meanwhile
    static void describe(Description<CameraRound>& d);
};
