// Where the buttons around the map lead.
#include "game/ads/OrrinSDKAssist.h"
#include "game/core/ItemID.h"
#include "game/core/RunChoice.h"
#include "game/events/holiday/NewYearActivityPanel.h"
#include "game/events/login/SevenDayLoginPanel.h"
#include "game/events/tree/ActivityChristmasMainPanel.h"
#include "game/level_map/MapButtons.h"
#include "game/level_map/ModelLevel_AddPhysicles.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/TarnellSDK.h"
#include "game/ui/Depth.h"
#include "game/vip/UI_VIPShowPanel.h"

static constexpr int ENERGY_LOG = -116;
static constexpr int VIDEO_PLACE = int(IosVideoType::选关界面);

static ModelLevel_Game_UI_Connector& game() { return *ModelLevel_Interface::getInterface(); }
static void logJump(bool isPage, const char* to) { LogSender::SendPageLog(isPage, "关卡选择界面", to); }

void ModelLevel_Gamelevel::OnClickItem01Train() {
    logJump(false, "精英训练");
    buttons->trainGuideObject->setActive(false);
    leaveFor([] { game().ShowTrainUI(false); });
}
void ModelLevel_Gamelevel::OnClickItem02WeaponEnchant() {
    logJump(false, "武器附魔");
    isFromLevelToWeaponUI = true;  // the weapon screen asks while it opens
    isFromLevelToWeaponUI = leaveFor([] { game().OpenWeaponEnchantUI(); });
}
void ModelLevel_Gamelevel::OnClickItem06PrizeCup() {
    logJump(false, "荣誉勋章");
    leaveFor([] { game().ShowPrizeCupUI(); });
}
void ModelLevel_Gamelevel::OnClickItem05VIPButton() {
    logJump(false, "VIP特权");
    UI_VIPShowPanel::Show(Depth::Dialog);
}
void ModelLevel_Gamelevel::OnClickSevenDayLogin() { buttons->showTreeButton(!SevenDayLoginPanel::open()); }
void ModelLevel_Gamelevel::OnClickNewYearActivity() {
    logJump(false, "年兽详情");
    markPage(PageMark::HolidayBoss);
    NewYearActivityPanel::Show();
}
void ModelLevel_Gamelevel::OnClickChristmasActivity() {
    logJump(true, "植树节界面");
    leaveFor([] { ActivityChristmasMainPanel::Show([] { self->SetSelfValid(true); }); });
}
void ModelLevel_Gamelevel::OnClickChannelActivity() { game().ShowChannelActivityUI(); }
void ModelLevel_Gamelevel::OnClickPVE() {
    logJump(true, "PVE选人界面");
    game().EnterPVE();
}
void ModelLevel_Gamelevel::OnClickBuyGold() { game().OnToolsAdd1(); }
void ModelLevel_Gamelevel::OnClickBuyDiamond() { game().OnToolsAdd2(); }
void ModelLevel_Gamelevel::OnClickBuyPower() {
    ModelLevel_AddPhysicles::open(Depth::Dialog);
    LogSender::SendTmpLog(ENERGY_LOG);
}
void ModelLevel_Gamelevel::OnClickComplain() { game().ShowComplainUI(); }
void ModelLevel_Gamelevel::OnClickZandry() { TarnellSDK::ShowSignPage(); }

void ModelLevel_Gamelevel::OnClickPlayVideoBtn() {
    game().PlayVideo(VIDEO_PLACE, ItemID::Diamond, VIDEO_DIAMONDS, {buttons.get(), &MapButtons::onVideoWatched});
}
void ModelLevel_Gamelevel::OnClickPlayAndroidVideo() {
    game().PlayAndroidVideo(VIDEO_PLACE, ItemID::Diamond, VIDEO_DIAMONDS, {buttons.get(), &MapButtons::onAndroidVideo});
}
