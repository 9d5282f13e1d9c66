#include "game/facade/NimUIInterface.h"
#include "engine/app/Scenes.h"
#include "engine/base/Settings.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/core/StrayTaps.h"
#include "game/facade/UIconfig.h"
#include "game/older/menu/UILoadGameSceneUI.h"
#include "game/older/run/UIGameRun.h"
#include "game/older/shops/UIGameRunToolsShop.h"
#include "game/sdk/DeviceServices.h"
#include "game/sdk/ServiceBridge.h"
#include "game/sdk/TarnellSDK.h"
#include <algorithm>
#include <climits>

Ref<NimUIInterface> NimUIInterface::instance;

void NimUIInterface::started() {
    IsMute = DeviceServices::isMusic();
    setHeroUnlock(ItemID::Role1);
    RefreshRoleAttack();
    RefreshRoleMaxHP();
    RefreshRoleSkillCost();
    RefreshRoleToolsTime();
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

// --- The older screens' wallet ---

namespace {
struct Currency {
    const char* name;
    int atFirst;
};
}  // namespace
static constexpr Currency CURRENCIES[] = {  // by UICurrencyType; the names are saved
    {"Coin", 1000},           {"Diamond", 10},
    {"Diamond_Coin", 0},      {"Tools2_WudiChange", 0},
    {"Tools1_Protect", 1},    {"Tools3_DoubleAttack", 1},
    {"Tools4_HpRecovery", 1}, {"Tools5_YijiBisha", 1},
    {"Tools_all", 0},         {"Tools7_Resist_damage", 0},
    {"Tools8_Relife", 0},     {"Tools9_ToolsTime", 0},
    {"Red_Rune", 0},          {"Yellow_Rune", 0},
    {"Blue_Rune", 0},         {"Green_Rune", 0},
    {"Cyan_Blue_Rune", 0},    {"Pony_roll1", 0},
    {"Pony_roll2", 0},        {"Pony_roll3", 0},
    {"Pony_roll4", 0},        {"Pony_roll5", 0},
    {"Pony_roll6", 0}};
static std::string keyOf(UICurrencyType type) { return std::string("Currency") + CURRENCIES[int(type)].name; }

static int amountAtFirst(UICurrencyType type) {
    using enum UICurrencyType;
    constexpr int TESTERS_RUNES = 6;
    const bool given = type == Red_Rune || type == Yellow_Rune || type == Green_Rune || type == Cyan_Blue_Rune;
    return given && Platform::isTestMode() ? TESTERS_RUNES : CURRENCIES[int(type)].atFirst;
}

int NimUIInterface::GetPlayerCurrency(UICurrencyType type) const { return ScrambledPreferences::GetInt(keyOf(type), amountAtFirst(type)); }
void NimUIInterface::AddPlayerCurrency(UICurrencyType type, int num) {
    const long long sum = (long long)GetPlayerCurrency(type) + num;
    ScrambledPreferences::Save(keyOf(type), int(clamp(sum, 0LL, (long long)INT_MAX)));
}
bool NimUIInterface::CostCurrency(UICurrencyType type, int num) {
    if (GetPlayerCurrency(type) < num)
        return false;
    AddPlayerCurrency(type, -num);
    if (type == UICurrencyType::Diamond && num > 0)
        StrayTaps::ignoreHere();
    return true;
}
void NimUIInterface::PlayerAddTools(UICurrencyType type, int num) {
    if (type == UICurrencyType::Tools_all) {
        for (UICurrencyType tool : {UICurrencyType::Tools1_Protect, UICurrencyType::Tools3_DoubleAttack, UICurrencyType::Tools4_HpRecovery})
            AddPlayerCurrency(tool, num);
        type = UICurrencyType::Tools5_YijiBisha;
    }
    AddPlayerCurrency(type, num);
    if (UIGameRunToolsShop::instance)
        UIGameRunToolsShop::instance->FlushAll();
    if (UIGameRun::instance)
        UIGameRun::instance->FlushAll();
}
void NimUIInterface::setHeroDiamonts(int diamonts) { AddPlayerCurrency(UICurrencyType::Diamond, diamonts - getHeroDiamonts()); }
void NimUIInterface::setHeroCoins(int number) { AddPlayerCurrency(UICurrencyType::Coin, number - getHeroCoins()); }

// --- Texts and scenes ---

std::string NimUIInterface::GetHelpInfo() {
    return "    1.在障碍关，向左移动屏幕，操控角色向左滑动，向右滑动屏幕，操控角色向右滑动。向上滑动，角色跳起，向下滑动，角色下滑；\n\n"
           "    2.怪物关卡，滑动敌人身体进行攻击；\n\n"
           "    3.请尽可能跑的更远，击败更多的敌人，以获得更高的分数奖励；\n\n"
           "    4.每个英雄均有自己的专属武器和技能，请尽一切努力，获得它们。";
}
std::string NimUIInterface::GetAboutInfo() {
    const Settings& settings = Settings::current();
    const std::string& publisher = settings.text("about_publisher");
    std::string text = textOf("游戏名称：{}\n\n游戏类型：动作跑酷\n\n发行商：{}\n\n客服电话：{}\n\nE-mail：{}", settings.text("about_title"),
                              publisher, settings.text("about_phone"), settings.text("about_mail"));
    const bool carrier = TarnellSDK::IsWessa();
    if (!TarnellSDK::IsFeldra() && !TarnellSDK::IsFeldrix() && (carrier || TarnellSDK::IsPimlet()))
        text += textOf("\n\n免责声明：本游戏的版权归{}所有，游戏中的文字、图片等内容均由其提供，{}对此不承担任何法律责任。", publisher,
                       settings.text(carrier ? "about_carrier" : "about_platform"));
    return text;
}

void NimUIInterface::GotoMenuScene(const std::string&) {
    UILoadGameSceneUI::open();
    setState(GS_GAME_LOAD);
    Scenes::current().load("world/menu");
}
float NimUIInterface::GetLevelLoadProgress() const { return Scenes::present() ? Scenes::current().progress() : 0; }

void NimUIInterface::describe(Description<NimUIInterface>& d) { d.plain(); }
