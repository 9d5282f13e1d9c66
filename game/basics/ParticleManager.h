#pragma once
#include "engine/scene/Node.h"

class Particles;

// Starts and stops a list of particle systems that the caller has gathered once.
struct ParticleManager {
    using List = std::vector<Ref<Particles>>;

    static List GetParticleSystems(Ref<Node> object);  // all below it, hidden ones too
    static void Play(const List& list, bool loop);     // from the start
    static void Stop(const List& list);                // and removes what flies
    static bool PlayOver(const List& list);
};
