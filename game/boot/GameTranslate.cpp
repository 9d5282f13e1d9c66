#include "game/boot/GameTranslate.h"
#include "game/activities/centre/ExchangeUI.h"
#include "game/boot/bridges/OlderConnector.h"
#include "game/boot/bridges/OlderGameInterface.h"
#include "game/facade/NimUIInterface.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/older/menu/UIMainMenu.h"
#include "game/run_screens/rules/PropManager.h"
#include "game/sdk/StepLoggers.h"
#include "game/shop/NoticeManager.h"
#include "game/shop/ShopUI.h"
#include "game/title/SelectModePanel.h"
#include "game/weapons/rules/SkillConfig.h"
#include "game/weapons/rules/WeaponConfig.h"
#include <memory>

GameTranslate::GameTranslate()
    : screensToRun(NimUIInterface::hasOlderMenus() ? std::make_unique<OlderConnector>() : std::make_unique<Interface_connector>()),
      runToScreens(NimUIInterface::hasOlderMenus() ? std::make_unique<OlderGameInterface>() : std::make_unique<GameInterface>()) {}
GameTranslate::~GameTranslate() = default;

void GameTranslate::openFirstMenu() {
    if (NimUIInterface::hasOlderMenus())
        UIMainMenu::Show();
    else
        SelectModePanel::open();
    StepLoggerManager::SendStep(4);
}

void GameTranslate::initConfigs() {
    initRoleLevelConfig();
    initWeaponConfig();
    initNoticeConfig();
    initPropConfig();
    initSkillConfig();
    initExchangeConfig();
}
void GameTranslate::initRoleLevelConfig() { RoleConfig::initRoleLevelConfig(); }
void GameTranslate::initWeaponConfig() { WeaponConfig::createDefaultConfig(); }
void GameTranslate::initNoticeConfig() { NoticeManager::createDefaultConfig(); }
void GameTranslate::initPropConfig() { PropManager::getInstance().createDefaultConfig(); }
void GameTranslate::initSkillConfig() { SkillConfig::createDefaultConfig(); }
void GameTranslate::initExchangeConfig() { ExchangeUI::crateDeaultConfig(); }
void GameTranslate::initShopConfig() { ShopUI::InitShopConfig(); }
