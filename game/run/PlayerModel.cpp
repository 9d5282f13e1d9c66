#include "game/run/PlayerModel.h"
#include "game/abilities/ModelControl.h"
#include "game/run/Player.h"
#include "engine/base/Text.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"

void PlayerModel::SetModel(int index) {
    Player& h = hero();
    if (h.curRoleTrans)
        h.curRoleTrans->destroy();
    h.curRoleTrans = Templates::current().copy(textOf("world/figures/hero{}", 100 + index), *h.m_playerContainer);
    h.modelControl = h.m_playerContainer->component<ModelControl>();
    h.modelControl->ani = h.curRoleTrans->component<ClipPlayer>();
    h.modelControl->Initalization(true);
    h.Init();
}
void PlayerModel::CreatePet(int, bool) {}
void PlayerModel::OnEnterMech() {}
void PlayerModel::OnOutMech() {}
void PlayerModel::ShapeChangedEnd() {}
void PlayerModel::StartStarEffect() {}
void PlayerModel::StartBigStarEffect() {}
void PlayerModel::hideFinishedEffects() {}
void PlayerModel::describe(Description<PlayerModel>& d) { d.plain(); }
