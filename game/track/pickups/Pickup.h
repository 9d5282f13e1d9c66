#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"

// The base of what the hero picks up by running into it. It hides then, with a sound and a sparkle about
// him; whoever laid it takes it back. Stands on the thing or anywhere below it. On the layer "Marker" it
// meets the hero himself, once; on "Track" his body and his skills, too, and has to ask whom it meets.
class Pickup : public Component {
public:
    SoundClip sound;  // when he takes it
    void volumeEntered(Volume& other) override;
    static void describe(Description<Pickup>& d);

protected:
    virtual bool isFor(const Node&) const { return true; }  // this collider takes it
    virtual void taken() = 0;
    Node& thing() const;  // what lies on the road
};
