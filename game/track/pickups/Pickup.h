#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"

// The base of what the hero picks up by running into it. It then leaves the road, with a sound and a sparkle
// around the hero; whoever laid it takes it back. On the layer "Marker" it meets only the hero, once; on "Track" it
// meets his body and his skills too, and has to check which.
class Pickup : public Component {
public:
    SoundClip sound;  // when he takes it
    void volumeEntered(Volume& other) override;
    static void describe(Description<Pickup>& d);

protected:
    virtual bool isFor(const Node&) const { return true; }  // this collider takes it
    virtual void taken() = 0;
    virtual Node& thing() const { return node(); }  // what lies on the road
    virtual void leave() { thing().setActive(false); }
};
