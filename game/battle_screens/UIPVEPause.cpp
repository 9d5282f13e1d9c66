#include "game/battle_screens/UIPVEPause.h"
#include "engine/scene/Description.h"
#include "game/battle_screens/UIPVEGameRun.h"
#include "game/facade/NimUIInterface.h"
#include "game/loading/LoadingInGame.h"

void UIPVEPause::Show() { NimUIInterface::instance->setGameRunPause(true, open(0).get()); }

void UIPVEPause::OnContinue() {
    close();
    UIPVEGameRun::open(0);
}

void UIPVEPause::OnAgain() {
    UIPVEGameRun::isBackSelectRole = true;
    close();
    UIPVEGameRun::hide();
    NimUIInterface::instance->resumeRun();
    LoadingInGame::Show(LoadingInGame::Menu);
}

void UIPVEPause::describe(Description<UIPVEPause>& d) { MESSAGES(d, OnContinue, OnAgain); }
