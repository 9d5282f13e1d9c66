#pragma once
#include "engine/scene/Component.h"
#include <vector>
class Particles;
class Trail;

// The line of light behind a finger that strikes, in the colour of the hero's element. It fades when the finger
// is lifted.
class FingerTrail : public Component {
public:
    void resetPlayerTuowei(int heroIndex);
    void setActive(bool active);  // a stroke begins at the next place, or ends
    void moveTo(Vec2 ofCanvas);

    void disabled() override { setActive(false); }
    static void describe(Description<FingerTrail>& d);

private:
    struct Look {
        Colour colour;
        std::string sparks;  // a picture of the effects
        static void describe(Description<Look>& d);
    };
    void grow(bool on);
    void takeSparksOf(const std::string& downloaded);
    std::vector<Look> looks;  // by hero
    Ref<Trail> blade, core;
    Ref<Particles> sparks;
    bool stroking = false;
};
