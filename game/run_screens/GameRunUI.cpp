#include "game/run_screens/GameRunUI.h"
#include "engine/scene/Description.h"
#include "game/facade/ConstClass.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/run_screens/GamePauseUI.h"
#include "game/run_screens/RunCombo.h"
#include "game/ui/UIManager.h"

Ref<GameRunUI> GameRunUI::instance;

void GameRunUI::created() {
    instance = this;
    ConstClass::current().isGameRun = true;
    if (DataController::instance)
        DataController::addValue("game_time", 1);
}
void GameRunUI::removed() {
    if (ConstClass::present())
        ConstClass::current().isGameRun = false;
}

void GameRunUI::Show() { UIManager::instance->ShowPanel(Name); }
void GameRunUI::Hide(bool destroy) {
    if (instance)
        UIManager::instance->HidePanel(Name, destroy);
}
void GameRunUI::showCombo(int count) {
    if (instance)
        instance->combo->showCombo(count);
}
void GameRunUI::OnClickPaueGame() {
    if (NimUIInterface::gameInterface->PauseGame())
        GamePauseUI::Show();
}

void GameRunUI::describe(Description<GameRunUI>& d) {
    using T = GameRunUI;
    d.child("combo", &T::combo).message("OnClickPaueGame", &T::OnClickPaueGame).message("OnClose", &T::OnClose);
}
