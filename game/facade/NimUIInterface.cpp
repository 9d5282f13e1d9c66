#include "game/facade/NimUIInterface.h"
#include "engine/app/Scenes.h"
#include "engine/base/Settings.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/ItemID.h"
#include "game/facade/UIPanelNames.h"
#include "game/facade/UIconfig.h"
#include "game/sdk/DeviceServices.h"
#include "game/sdk/ServiceBridge.h"
#include "game/sdk/TarnellSDK.h"
#include "game/ui/UIManager.h"
#include <algorithm>

Ref<NimUIInterface> NimUIInterface::instance;

void NimUIInterface::started() {
    IsMute = DeviceServices::isMusic();
    setHeroUnlock(ItemID::Role1);  // everybody has the first hero
}

bool NimUIInterface::switchSound() {
    IsMute = !IsMute;
    DeviceServices::setMusic(IsMute);
    return IsMute;
}

// --- The pause ---

void NimUIInterface::setGameRunPause(bool pauseGame, const Component* holder) {
    std::erase_if(holders, [&](const Ref<const Component>& known) { return !known || known.get() == holder; });
    if (!holder)
        isGamePause = pauseGame;
    else if (pauseGame)
        holders.push_back(holder);
}
bool NimUIInterface::getGamePauseState() const {
    return isGamePause || std::ranges::any_of(holders, [](const Ref<const Component>& holder) { return bool(holder); });
}
void NimUIInterface::resumeRun() {
    isGamePause = false;
    holders.clear();
}

// --- Texts and scenes ---

bool NimUIInterface::hasOlderMenus() { return Settings::present() && Settings::current().text("menus") == "older"; }
std::string NimUIInterface::GetHelpInfo() {
    return "    1.在障碍关，向左移动屏幕，操控角色向左滑动，向右滑动屏幕，操控角色向右滑动。向上滑动，角色跳起，向下滑动，角色下滑；\n\n"
           "    2.怪物关卡，滑动敌人身体进行攻击；\n\n"
           "    3.请尽可能跑的更远，击败更多的敌人，以获得更高的分数奖励；\n\n"
           "    4.每个英雄均有自己的专属武器和技能，请尽一切努力，获得它们。";
}
std::string NimUIInterface::GetAboutInfo() {
    const Settings& settings = Settings::current();
    const std::string& publisher = settings.text("about_publisher");
    const auto orNone = [&](const char* name) { return settings.text(name).empty() ? "暂无" : settings.text(name); };
    std::string text = textOf("游戏名称：{}\n\n游戏类型：动作跑酷\n\n发行商：{}\n\n客服电话：{}\n\nE-mail：{}", settings.text("about_title"),
                              publisher, orNone("about_phone"), orNone("about_mail"));
    const bool carrier = TarnellSDK::IsWessa();
    if (!TarnellSDK::IsFeldra() && !TarnellSDK::IsFeldrix() && (carrier || TarnellSDK::IsPimlet()))
        text += textOf("\n\n免责声明：本游戏的版权归{}所有，游戏中的文字、图片等内容均由其提供，{}对此不承担任何法律责任。", publisher,
                       settings.text(carrier ? "about_carrier" : "about_platform"));
    return text;
}

void NimUIInterface::GotoMenuScene(const std::string&) {
    UIManager::instance->ShowPanel(UIPanelNames::LoadGameScenePanel);
    setState(GS_GAME_LOAD);
    Scenes::current().load("world/menu");
}
float NimUIInterface::GetLevelLoadProgress() const { return Scenes::present() ? Scenes::current().progress() : 0; }

void NimUIInterface::describe(Description<NimUIInterface>& d) { d.plain(); }
