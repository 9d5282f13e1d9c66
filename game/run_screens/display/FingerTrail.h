#pragma once
#include "engine/scene/Component.h"
#include <vector>
class Particles;
class Trail;

// The trail of light behind the finger that slashes enemies, in the colour of the hero's element. It fades when the
// finger is lifted.
class FingerTrail : public Component {
public:
    void resetPlayerTuowei(int heroIndex);
    void setActive(bool active);  // true: a stroke begins at the next moveTo()
    void moveTo(Vec2 ofCanvas);

    void disabled() override { setActive(false); }
    static void describe(Description<FingerTrail>& d);

private:
    struct Look {
        Colour colour;
        std::string sparks;  // a sprite
        static void describe(Description<Look>& d);
    };
    void grow(bool on);
    void takeSparksOf(const std::string& downloaded);
    std::vector<Look> looks;  // by hero
    Ref<Trail> blade, core;
    Ref<Particles> sparks;
    bool stroking = false;
};
