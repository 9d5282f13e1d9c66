#pragma once
#include "engine/scene/Component.h"

// Lets the clips of a figure shake the run's picture, as where something heavy falls:
//
//   <ShakeCue/> <ClipPlayer> <clip name="death" event="1.3 StartEffect; 1.6 Reset"/> </ClipPlayer>
//
// The shaking ends with the figure at the latest.
class ShakeCue : public Component {
public:
    void StartEffect();
    void Reset();
    void disabled() override;
    static void describe(Description<ShakeCue>& d);

private:
    bool shakes = false;
};
