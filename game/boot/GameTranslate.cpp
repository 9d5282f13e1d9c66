#include "game/boot/GameTranslate.h"
#include "game/activities/centre/ExchangeUI.h"
#include "game/boot/bridges/OlderConnector.h"
#include "game/boot/bridges/OlderGameInterface.h"
#include "game/loading/LoadingInGame.h"
#include "game/older/Older.h"
#include "game/older/menu/UIMainMenu.h"
#include "game/older/run/UIGameRun.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/rules/PropManager.h"
#include "game/sdk/StepLoggers.h"
#include "game/shop/NoticeManager.h"
#include "game/title/SelectModePanel.h"
#include <memory>

GameTranslate::GameTranslate()
    : screensToRun(Older::chosen() ? std::make_unique<OlderConnector>() : std::make_unique<Interface_connector>()),
      runToScreens(Older::chosen() ? std::make_unique<OlderGameInterface>() : std::make_unique<GameInterface>()) {
    LoadingInGame::runDisplay = Older::chosen() ? UIGameRun::Name : GameRunUI::Name;
}
GameTranslate::~GameTranslate() = default;

void GameTranslate::openFirstMenu() {
    if (Older::chosen())
        UIMainMenu::Show();
    else
        SelectModePanel::open();
    StepLoggerManager::SendStep(4);
}

void GameTranslate::initConfigs() {
    initNoticeConfig();
    initPropConfig();
    initExchangeConfig();
}
void GameTranslate::initNoticeConfig() { NoticeManager::createDefaultConfig(); }
void GameTranslate::initPropConfig() { PropManager::getInstance().createDefaultConfig(); }
void GameTranslate::initExchangeConfig() { ExchangeUI::crateDeaultConfig(); }
