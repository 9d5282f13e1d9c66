#include "game/vip/UI_VIPShowPanel.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/widgets/AlphaTween.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/Payments.h"
#include "game/core/StrayTaps.h"
#include "game/core/Tips.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/CheapBuy.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/ui/kit/RowList.h"
#include "game/vip/Extensions.h"
#include "game/vip/rules/VipManager.h"

static constexpr float TAKEN_SPACING = 20;
static constexpr float LINE_START = -240, GAIN_GAP = 25;

static VipManager& vip() { return VipManager::current(); }

bool UI_VIPShowPanel::IsQuarleChannel() { return TarnellSDK::IsQuarleChannel(); }

void UI_VIPShowPanel::enabled() { logDetail("VIP level {}, item level {}", vip().getVipLevel(), ItemManager::instance->level(ItemID::VIP)); }
void UI_VIPShowPanel::refresh() {
    const int level = vip().getVipLevel();
    Flush(level == 0 ? 1 : vip().isTodayCanGetDailyReward() ? level : min(level + 1, vip().getVIPLevelNumber()));
}
// Not while it is being enabled: the lucky animation opens in front of the top screen, which this one must be by then.
void UI_VIPShowPanel::offerDiscount() {
    if (vip().getVipLevel() == 0 && CheapBuy::isDue(CheapPos::GoldVip) && VipManager::mInf->CanBuyWarriorGift() && !Payments::hasEverPaid())
        rlCheapBuy->offer();
}

// --- The page ---

void UI_VIPShowPanel::Flush(int level) {
    const VIPPanelShowMessage message = vip().getVIPShowMessage(level);
    const int own = vip().getVipLevel();
    showLevel = level;
    spVIPIcon->setPicture(message.iconName);
    lblVIPName->setText(message.levelName);
    lblTerms->setText(level == own ? "有效期 " + message.time : textOf("{}元 · 有效期 {}", message.price, message.time));
    lblRewardTitle->setText(own == 0 ? "每天领取" : level == own ? "今日奖励" : "升级后每天领取");
    lblBuyBtnPrice->node().setActive(false);
    lblBuyBtnTitle->spacing = 0;
    UpdateGrid(message, own > 0 && level != own);
    showOwnLevel();
    if (level != own)
        showSale(message);
    else if (vip().hasNextLevel() || vip().isTodayCanGetDailyReward())
        lblBuyBtnTitle->setText("领 取");
    else {
        lblBuyBtnTitle->spacing = TAKEN_SPACING;
        lblBuyBtnTitle->setText(TarnellSDK::IsPimlet() ? "已获取" : "已领取");
    }
}
void UI_VIPShowPanel::showSale(const VIPPanelShowMessage& message) {
    const bool plain = TarnellSDK::UseValidateUI() || IsQuarleChannel();
    VipManager::mInf->TryShowPaymentNote(*lblBuyBtnPrice, plain ? 0 : float(message.price));
    lblBuyBtnTitle->setText(plain ? textOf("{}元 购买", message.price) : "领取");
}
void UI_VIPShowPanel::showOwnLevel() {
    const int own = vip().getVipLevel(), days = vip().getVipRemainTime();
    if (own == 0)
        return lblOwnLevel->setText(vip().hasEnded() ? "特权已经到期" : "还没有开通");
    lblOwnLevel->setText(textOf("你是{}{}", vip().getVIPNameByLevel(own), days > 0 ? textOf("，还剩{}天", days) : ""));
}

static Label& labelOf(Node& cell, const char* name) { return *cell.child(name)->component<Label>(); }
void UI_VIPShowPanel::DeleteGridChildren(RowList& grid) { grid.showNodes(0, {}); }

void UI_VIPShowPanel::UpdateGrid(const VIPPanelShowMessage& message, bool nextLevel) {
    DeleteGridChildren(*GridDailyReward);
    DeleteGridChildren(*GridAtrribution);
    GridDailyReward->showNodes(int(message.dailyShowRewards.size()), [gifts = message.dailyShowRewards, nextLevel](Node& cell, int index) {
        const ItemStack& gift = gifts.at(std::size_t(index));
        cell.child("ItemIcon")
            ->component<Sprite>()
            ->setPicture(gift.itemId == ItemID::Diamond ? "shop_4" : ItemManager::instance->GetItem(gift.itemId).spriteName);
        Label& number = labelOf(cell, "Number");
        number.setText(textOf("X{}", gift.count));
        nextLevel ? Extensions::SetColorToYellow(number) : Extensions::setColorToWhite(number);
    });

    std::vector<std::string> shown = nextLevel ? vip().getVIPShowMessage(vip().getVipLevel()).showMessages : message.showMessages;
    shown.resize(message.showMessages.size());
    GridAtrribution->showNodes(int(shown.size()), [shown, offered = message.showMessages](Node& cell, int index) {
        Label &line = labelOf(cell, "Label"), &gain = labelOf(cell, "UpdateLabel");
        line.setText(shown.at(std::size_t(index)));
        gain.setText(updateAttrStr(line.text(), offered.at(std::size_t(index))));
        gain.node().setActive(!gain.text().empty());
        gain.node().setLocalPosition({LINE_START + (line.text().empty() ? 0 : float(int(line.printed().x)) + GAIN_GAP), 0, 0});
        gain.node().component<AlphaTween>()->restart();
    });
}

std::string UI_VIPShowPanel::updateAttrStr(const std::string& low, const std::string& up) {
    constexpr std::string_view COLON = "：";
    constexpr int NONE = -1'000'000;
    const std::size_t colon = low.find(COLON), start = colon + COLON.size();
    if (low == up)
        return {};
    if (colon == low.npos || start >= low.size() || start >= up.size())
        return up;
    std::size_t unitStart = low.size() - 1;
    while ((low[unitStart] & 0xc0) == 0x80)  // back to the first byte of the last letter
        --unitStart;
    const std::string unit = low.substr(unitStart);
    const auto valueOf = [&](std::string_view line) {
        line.remove_prefix(start + (line[start] == '+'));
        return line.ends_with(unit) ? intOf(line.substr(0, line.size() - unit.size()), NONE) : NONE;
    };
    const int before = valueOf(low), offered = valueOf(up);
    return before == NONE || offered == NONE ? up : textOf("+{}{}", (long long)offered - before, unit);
}

// --- The buttons ---

void UI_VIPShowPanel::OnClickGetRewardButton() {
    if (showLevel != vip().getVipLevel())
        vip().BuyVIP(PayReason::Buy, -1, PayPos::VIP界面);
    else if (vip().isTodayCanGetDailyReward())
        takeDailyReward();
    else
        Tips::show("今日的特权奖励已经领取过了！");
}
void UI_VIPShowPanel::takeDailyReward() {
    vip().takeDailyRewardWithTip();
    StrayTaps::ignoreHere();  // the same button sells the next level now
}

void UI_VIPShowPanel::RefreshRemainTime() { rlCheapBuy->RefreshRemainTime(); }
void UI_VIPShowPanel::CheapBuyAniEnd() { rlCheapBuy->CheapBuyAniEnd(); }
void UI_VIPShowPanel::OnClickCheapBuy() {
    MoneyOffer::sell(MoneyOffer::WarriorGift, PayPos::VIP界面, [this] { OnPayCheapGoldVipResult(true); });
}
void UI_VIPShowPanel::OnPayCheapGoldVipResult(bool result, int, int) {
    if (!result)
        return;
    CheapBuy::take();
    vip().levelUp();
    vip().announceLevel();
}

void UI_VIPShowPanel::describe(Description<UI_VIPShowPanel>& d) {
    CHILDREN(d, spVIPIcon, lblVIPName, lblTerms, lblOwnLevel, lblBuyBtnPrice, lblBuyBtnTitle, lblRewardTitle, GridDailyReward, GridAtrribution,
             rlCheapBuy);
    MESSAGES(d, OnClickGetRewardButton, OnClickCheapBuy);
}
