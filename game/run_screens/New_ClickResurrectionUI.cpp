#include "game/run_screens/New_ClickResurrectionUI.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/core/StrayTaps.h"
#include "game/dialogs/NoticeUI.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/prompts/NoteUpgradeUI.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/Revival.h"
#include "game/sdk/ServerData.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/shop/rules/UIBigGiftsManager.h"
#include "game/ui/UIManager.h"
#include <cmath>

static constexpr const char* TAPS = "ClickLimitCounts";  // a parameter of the server, and the key under which the last value is saved
static constexpr int USUAL_TAPS = 20;
static constexpr float SHARES[] = {0.5f, 0.3f, 0.2f};                             // of the bar, for each third of the taps
static constexpr float WARNING = 3, BLINKS = 3;                                   // seconds before the end; radians a second
static constexpr float FASTER_EVERY = 1, SLOWEST_BEAT = 1, FASTEST_BEAT = 0.15f;  // seconds

// --- Whether it comes ---

namespace {
// The server's "60_12_3".
struct DeadGiftBox {
    int chance = 0, giftTap = -1, mostShows = 0;
};
}  // namespace
static DeadGiftBox deadGiftBox() {
    const std::string text = ServerData::GetStringParam("DeadGiftBox", "");
    const std::vector<int> numbers = Parts(text, '_').ints();
    return numbers.size() < 3 ? DeadGiftBox{} : DeadGiftBox{numbers[0], numbers[1], numbers[2]};
}
bool New_ClickResurrectionUI::IsShowDeadGiftBox(int showTimes) {
    const DeadGiftBox box = deadGiftBox();
    return box.chance > 0 && box.giftTap > 0 && showTimes < box.mostShows && box.chance >= Random::current().range(0, 100);
}
int New_ClickResurrectionUI::ShowDeadGiftBoxClickTimes() { return deadGiftBox().giftTap; }

bool New_ClickResurrectionUI::ShowPreDieUI() {
    const bool beginner = GameDataManager::getCurrentRoleId() == ItemID::Role1 && ItemManager::instance->level(ItemID::Role1) <= 1;
    return ServerData::GetBoolParam("isOpenClickResurrection", true) && !beginner && IsShowDeadGiftBox(instance ? instance->newReeurrectionTimes : 0)
           && open();
}

// --- The challenge ---

static int tapsNeeded() {
    if (const int given = ServerData::GetIntParam(TAPS, -1); given >= 1)
        PlayerUtils::Save(TAPS, given);
    const int saved = PlayerUtils::GetInt(TAPS);
    return saved >= 1 ? saved : USUAL_TAPS;
}

void New_ClickResurrectionUI::enabled() {
    const HeroId hero(GameDataManager::getCurrentRoleId());
    ++newReeurrectionTimes;
    m_ShowDeadGiftBoxClickCount = ShowDeadGiftBoxClickTimes();
    limitClickTimes = tapsNeeded();
    ClickCount = 0;
    timer = 0;
    changeCurveTimeBetween = FASTER_EVERY;
    isStartTiming = true;
    heart_TW_Scale->duration = SLOWEST_BEAT;
    fillContent_Front->fill = 0;
    RoleTypeLabel->setText(ItemManager::instance->GetItem(hero.value).name);
    portrait->setPicture(RoleConfig::getRoleShownConfig(hero).middleLogoName);
    showGiftNote(false);
    showTime();
}

void New_ClickResurrectionUI::fillBtn() {
    if (!isStartTiming || offering)
        return;
    const int third = limitClickTimes / 3;
    const float share = SHARES[ClickCount < third ? 0 : ClickCount < 2 * third ? 1 : 2];
    fillContent_Front->fill = min(fillContent_Front->fill + share * 3 / float(limitClickTimes), 1.0f);
    hearts->stop();
    hearts->play();
    showGiftNote(ClickCount + 1 == m_ShowDeadGiftBoxClickCount);
    if (ClickCount++ == m_ShowDeadGiftBoxClickCount && ClickCount < limitClickTimes)
        offerGift();
}

void New_ClickResurrectionUI::frameStep(float dt) {
    if (!isStartTiming || offering)
        return;
    timer = min(timer + dt, limitTime);
    showTime();
    if ((changeCurveTimeBetween -= dt) <= 0) {
        heart_TW_Scale->duration = max(SLOWEST_BEAT * (1 - timer / limitTime), FASTEST_BEAT);
        changeCurveTimeBetween = FASTER_EVERY;
    }
    if (ClickCount >= limitClickTimes)
        onSuccess();
    else if (timer >= limitTime)
        OnFailed();
}
void New_ClickResurrectionUI::showTime() {
    const float left = limitTime - timer;
    timerlabel->setText(textOf("00:{:02}", int(std::ceil(left))));
    fillcontent->fill = left / limitTime;
    fillamountPercent->setText(textOf("{}%", int(100 * left / limitTime)));
    warningMask->node().setActive(left < WARNING);
    warningMask->alpha = std::abs(std::sin(BLINKS * left));
}

// --- The gift pack ---

static std::vector<BigGiftsItem> giftItems() { return UIBigGiftsManager::current().otherItems(BigGiftsOtherConfig::DoubleGiftBox); }

void New_ClickResurrectionUI::showGiftNote(bool shown) {
    m_DribbletGiftLab->node().setActive(shown);
    m_DribbletGiftLab->setText(textOf("勇士礼包只要{:g}元，买了立即复活", MoneyOffer::yuan(MoneyOffer::WarriorGift)));
    btnFill->setText(shown ? "购  买" : "复  活");
}
// A dialog asks first: a player who is tapping as fast as he can must not buy by accident.
void New_ClickResurrectionUI::offerGift() {
    if (giftItems().empty())
        return;
    offering = true;
    Stage::current().timeScale = 0;
    NoticeUI::Show({this, &New_ClickResurrectionUI::OnGiftWanted},
                   {NoticePanelType::DoubleButton,
                    [] { return textOf("花{:g}元购买勇士礼包，\n并且立即复活吗？", MoneyOffer::yuan(MoneyOffer::WarriorGift)); }});
    StrayTaps::ignoreOn(NoticeUI::instance->node());
}
void New_ClickResurrectionUI::OnGiftWanted(bool) {
    endOffer();
    if (isStartTiming && MoneyOffer::sell(MoneyOffer::WarriorGift, PayPos::死亡复活界面, [] { Goods::giveWarriorGift(giftItems()); }))
        onSuccess();
}
// The dialog can be closed in several ways, and only a yes calls back.
void New_ClickResurrectionUI::interfaceStep(float) {
    if (offering && !UIManager::instance->IsShown(NoticeUI::Name))
        endOffer();
}
void New_ClickResurrectionUI::endOffer() {
    if (std::exchange(offering, false))
        Stage::current().timeScale = 1;
}

// --- Its ends ---

void New_ClickResurrectionUI::onSuccess() {
    isStartTiming = false;
    UIManager::instance->showAlertTipOf(GameRunUI::Name, "恭喜复活成功！");
    hide();
    OnResurrectSuccess();
}
void New_ClickResurrectionUI::OnResurrectSuccess() { Revival::grant(); }
void New_ClickResurrectionUI::OnFailed() {
    isStartTiming = false;
    UIManager::instance->showAlertTipOf(NoteUpgradeUI::Name, "复活失败");
    hide();
    ShowDieUI();
}
void New_ClickResurrectionUI::ShowDieUI() { NoteUpgradeUI::ShowForDeath(NoteUIType::Random); }
void New_ClickResurrectionUI::OnClose() {
    if (isStartTiming)
        ClickCount >= limitClickTimes ? onSuccess() : OnFailed();
}

void New_ClickResurrectionUI::describe(Description<New_ClickResurrectionUI>& d) {
    using T = New_ClickResurrectionUI;
    FIELDS(d, limitTime);
    CHILDREN(d, timerlabel, RoleTypeLabel, portrait, fillamountPercent, fillcontent, fillContent_Front, warningMask);
    d.child("heart", &T::heart_TW_Scale);
    CHILDREN(d, btnFill);
    d.child("giftNote", &T::m_DribbletGiftLab);
    CHILDREN(d, hearts);
    MESSAGES(d, fillBtn);
}
