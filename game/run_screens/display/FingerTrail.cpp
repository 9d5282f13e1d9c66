/*
 * Moves a node with the finger and lets two trails and a particle source draw behind it.
 * setActive(true) only arms a stroke; the first moveTo() after it clears the old line and starts
 * the growth, and later ones just move the node. resetPlayerTuowei() sets the colours and may
 * replace the particle source.
 */
#include "game/run_screens/display/FingerTrail.h"
#include "engine/draw/Particles.h"
#include "engine/draw/Trail.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "game/heroes/rules/RoleModelManager.h"

void FingerTrail::resetPlayerTuowei(int heroIndex) {
    // Heroes beyond the list start over: with 4 looks, index 5 takes look 1. Negative indices
    // count as 0. The list must not be empty.
    const Look& look = looks.at(std::size_t(max(heroIndex, 0)) % looks.size());
    blade->colour = blade->endColour = sparks->colour = look.colour;
    // The same colour with no opacity, so the sparks fade out.
    sparks->endColour = look.colour * Colour{1, 1, 1, 0};
    sparks->picture = look.sparks;
    if (RoleModelManager::instance)
        takeSparksOf(RoleModelManager::instance->LoadDownLoadRoleTrail(HeroIndex(max(heroIndex, 0))));
}

// A downloaded hero brings his own sparks.
void FingerTrail::takeSparksOf(const std::string& downloaded) {
    const Ref<Node> copy = downloaded.empty() ? nullptr : Templates::current().copy(downloaded, *sparks->node().parent());
    if (!copy)
        return;
    // A template without particles can't stand in for the sparks, so the copy is removed and the
    // present ones stay.
    if (!copy->component<Particles>())
        return copy->destroy();
    copy->setLayer(node().layer());
    sparks->node().destroy();
    sparks = copy->component<Particles>();
    // The new source must not emit before a stroke begins.
    grow(false);
}

void FingerTrail::setActive(bool active) {
    stroking = active;
    grow(false);
}
void FingerTrail::moveTo(Vec2 ofCanvas) {
    if (!stroking)
        return;
    // The node moves before growth begins, so that the line starts under the finger and not where
    // the last stroke ended.
    node().setLocalPosition({ofCanvas.x, ofCanvas.y, 0});
    if (blade->growing)
        return;
    blade->clear();  // else a line would join this stroke to the last one
    core->clear();
    sparks->clear();
    grow(true);
}
void FingerTrail::grow(bool on) {
    blade->growing = core->growing = on;
    sparks->emit(on);
}

void FingerTrail::Look::describe(Description<Look>& d) { FIELDS(d, colour, sparks); }
void FingerTrail::describe(Description<FingerTrail>& d) {
    using T = FingerTrail;
    d.field("look", &T::looks);
    CHILDREN(d, blade, core, sparks);
}
