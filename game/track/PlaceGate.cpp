#include "game/track/PlaceGate.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Text3D.h"
#include "game/run/RunTheme.h"
#include "game/track/RoadManager.h"
#include "game/track/RoadUtil.h"

void PlaceGate::enabled() {
    const bool first = node().component<RoadUtil>()->isLoadResource;
    gate->setActive(first);
    if (first && RunTheme::self)
        word->setText(RunTheme::self->nameOf(RoadManager::self->newScene));
}

void PlaceGate::describe(Description<PlaceGate>& d) { CHILDREN(d, gate, word); }
