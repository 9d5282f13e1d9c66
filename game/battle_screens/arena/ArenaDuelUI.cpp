#include "game/battle_screens/arena/ArenaDuelUI.h"
#include "engine/scene/Description.h"
#include "game/battle_screens/UIPVEGameRun.h"
#include "game/loading/LoadingInGame.h"

void ArenaDuelUI::showOutcome(bool isWin) {
    won->setActive(isWin);
    lost->setActive(!isWin);
    outcome->setActive(true);
}

// It is only hidden, as the duel goes on until its scene is unloaded.
void ArenaDuelUI::OnClose() {
    hide();
    UIPVEGameRun::isBackSelectRole = true;
    LoadingInGame::Show(LoadingInGame::Menu);
}

void ArenaDuelUI::describe(Description<ArenaDuelUI>& d) { CHILDREN(d, outcome, won, lost); }
