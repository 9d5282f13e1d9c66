#include "game/track/zones/MapParticleTrigger.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"

void MapParticleTrigger::volumeEntered(Volume&) {
    particle->eachBelow<Particles>([](Particles& each) {
        each.loops = false;
        each.restart();
    });
}
void MapParticleTrigger::describe(Description<MapParticleTrigger>& d) { FIELDS(d, particle); }
