#include "game/basics/ParticleManager.h"
#include "engine/draw/Particles.h"

ParticleManager::List ParticleManager::GetParticleSystems(Ref<Node> object) {
    List list;
    if (object)
        object->eachBelow<Particles>([&list](Particles& particles) { list.push_back(&particles); });
    return list;
}

void ParticleManager::Play(const List& list, bool loop) {
    for (const Ref<Particles>& particles : list)
        if (particles) {
            particles->loops = loop;
            particles->restart();
        }
}

void ParticleManager::Stop(const List& list) {
    for (const Ref<Particles>& particles : list)
        if (particles) {
            particles->stop();
            particles->clear();
        }
}

bool ParticleManager::PlayOver(const List& list) {
    for (const Ref<Particles>& particles : list)
        if (particles && particles->isPlaying())
            return false;
    return true;
}
