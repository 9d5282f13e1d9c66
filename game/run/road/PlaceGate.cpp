#include "game/run/road/PlaceGate.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Text3D.h"
#include "game/run/road/RoadManager.h"
#include "game/run/road/RoadUtil.h"
#include "game/run/road/RunTheme.h"

void PlaceGate::enabled() {
    const bool first = node().component<RoadUtil>()->isLoadResource;
    gate->setActive(first);
    if (first && RunTheme::self)
        word->setText(RunTheme::self->nameOf(RoadManager::self->newScene));
}

void PlaceGate::describe(Description<PlaceGate>& d) { CHILDREN(d, gate, word); }
