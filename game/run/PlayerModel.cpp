#include "game/run/PlayerModel.h"
#include "engine/scene/Description.h"

void PlayerModel::SetModel(int) {}
void PlayerModel::CreatePet(int, bool) {}
void PlayerModel::OnEnterMech() {}
void PlayerModel::OnOutMech() {}
void PlayerModel::ShapeChangedEnd() {}
void PlayerModel::StartStarEffect() {}
void PlayerModel::StartBigStarEffect() {}
void PlayerModel::hideFinishedEffects() {}
void PlayerModel::describe(Description<PlayerModel>& d) { d.plain(); }
