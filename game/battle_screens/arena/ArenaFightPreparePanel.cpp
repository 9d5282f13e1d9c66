#include "game/battle_screens/arena/ArenaFightPreparePanel.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Sprite.h"
#include "game/battle_screens/arena/PvpMainPanel.h"
#include "game/core/GameDataManager.h"
#include "game/facade/DataController.h"
#include "game/loading/LoadingInGame.h"
#include "game/title/SelectModePanel.h"

void ArenaFightPreparePanel::enabled() { ourFigure->setPicture(textOf("hero{}_large", GameDataManager::getCurrentRoleId())); }

void ArenaFightPreparePanel::OnClickStart() {
    close();
    SelectModePanel::hide();
    DataController::instance->CurSelectGameMode = GameMode::FightPVP;
    LoadingInGame::Show(LoadingInGame::Start_PVP);
}

void ArenaFightPreparePanel::OnClose() {
    close();
    PvpMainPanel::Show();
}

void ArenaFightPreparePanel::describe(Description<ArenaFightPreparePanel>& d) {
    CHILDREN(d, ourFigure);
    MESSAGES(d, OnClickStart);
}
