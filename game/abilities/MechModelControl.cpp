/*
 * Makes the mech from its template and puts a figure into it. Both ways of seating go through
 * seat, which remembers the figure so that DestroyRole can remove it later.
 */
#include "game/abilities/MechModelControl.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "game/heroes/rules/RoleModelManager.h"

static constexpr float POSE_TIME = 5, SCALE_ON_SCREENS = 0.18f;

Ref<MechModelControl> MechModelControl::initModel(Node& parent) {
    return Templates::current().copy("world/figures/mech", parent)->component<MechModelControl>();
}

void MechModelControl::seat(Node& figure, float scale) {
    // The local values are reset after the change of parent, so the figure sits exactly on the
    // seat whatever its placement was before.
    figure.setParent(*m_transformParent);
    figure.setLocalPosition({});
    figure.setLocalTurn({});
    figure.setLocalScale(scale);
    if (const Ref<ClipPlayer> player = figure.componentBelow<ClipPlayer>())
        RoleModelManager::PlayMechAnimation(*player, POSE_TIME);
    m_objectRole = &figure;
}
void MechModelControl::initModelPlayer(Node& figure) { seat(figure, 1); }
void MechModelControl::initModelForUI(Node& figure) {
    // A figure shown earlier is destroyed first, or two would share the seat.
    DestroyRole();
    seat(figure, SCALE_ON_SCREENS);
}
void MechModelControl::DestroyRole() {
    if (m_objectRole)
        m_objectRole->destroy();
    // Forgetting the figure makes a second call harmless.
    m_objectRole = nullptr;
}

void MechModelControl::PlaySkill() {
    const Ref<ClipPlayer> player = node().component<ClipPlayer>();
    // Restarts even in the middle of the skill; the queued clip follows it.
    player->restart("skill");
    player->queue("stand");
}

void MechModelControl::describe(Description<MechModelControl>& d) { d.child("Player", &MechModelControl::m_transformParent); }
