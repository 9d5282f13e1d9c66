#include "game/runner/figure/MechModelControl.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/runner/figure/ModelControl.h"

static constexpr float POSE_TIME = 5;

Ref<MechModelControl> MechModelControl::initModel(Node& parent) {
    return Templates::current().copy("world/figures/mech", parent)->component<MechModelControl>();
}

void MechModelControl::initModelPlayer(Node& figure) {
    figure.setParent(*m_transformParent);
    figure.setLocalPosition({});
    figure.setLocalTurn({});
    figure.setLocalScale(1);
    if (const Ref<ClipPlayer> player = figure.componentBelow<ClipPlayer>())
        RoleModelManager::PlayMechAnimation(*player, POSE_TIME);
    m_objectRole = &figure;
}
void MechModelControl::initModelForUI(Node& figure, Ref<ModelControl> model) {
    DestroyRole();
    initModelPlayer(figure);
    m_modelControl = model;
}

void MechModelControl::PlayStand() {
    node().component<ClipPlayer>()->restart("stand");
    if (const Ref<ClipPlayer> rider = m_objectRole ? m_objectRole->componentBelow<ClipPlayer>() : nullptr)
        RoleModelManager::PlayMechAnimation(*rider, POSE_TIME);
    if (m_modelControl)
        m_modelControl->VisibleClothes(true, false);
}
void MechModelControl::DestroyRole() {
    if (m_objectRole)
        m_objectRole->destroy();
    m_objectRole = nullptr;
}

void MechModelControl::PlaySkill() {
    const Ref<ClipPlayer> player = node().component<ClipPlayer>();
    player->restart("skill");
    player->queue("stand");
}

void MechModelControl::describe(Description<MechModelControl>& d) {
    d.child("Player", &MechModelControl::m_transformParent);
    MESSAGES(d, PlayStand);
}
