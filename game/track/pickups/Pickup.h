#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"

// The base of everything that the hero picks up by running into it. It is then hidden, with a sound and a sparkle around him, and
// the code that laid it returns it to the pool. On the layer "Marker" it meets only the hero, once. On "Track" it meets his body
// and his skills too, and `isFor` has to choose.
class Pickup : public Component {
public:
    SoundClip sound;  // when he takes it
    void volumeEntered(Volume& other) override;
    virtual void leave() { thing().setActive(false); }  // it is gone, taken or not
    static void describe(Description<Pickup>& d);

protected:
    virtual bool isFor(const Node&) const { return true; }  // this collider takes it
    virtual void taken() = 0;
    virtual Node& thing() const { return node(); }  // the node to hide
};
