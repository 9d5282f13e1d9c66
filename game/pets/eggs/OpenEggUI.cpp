#include "game/pets/eggs/OpenEggUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/GameDataManager.h"
#include "game/core/PayManager.h"
#include "game/core/Payments.h"
#include "game/core/Purchase.h"
#include "game/core/Tips.h"
#include "game/facade/ItemCount.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/PayButton.h"
#include "game/pets/eggs/EggRewardUI.h"
#include "game/pets/eggs/OpenEggShowIcon.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetModelManager.h"
#include "game/pets/rules/PetRewardManager.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/ServerData.h"
#include "game/shop/CheapBuy.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/MoneyOffer.h"

static constexpr int GAP = 1000;
static constexpr const char *NORMAL_NAME = "幸运探险", *SUPER_NAME = "奇迹探险", *FREE = "免费探险";
static constexpr Vec2 WEAPON_SIZE{0, 220};  // of its picture
static constexpr int LOG_PAGE = 3;          // in the spending log

bool OpenEggUI::isSuperEggFree() { return ItemManager::instance->owns(ItemID::Egg); }
bool OpenEggUI::showsFingers() {
    return ServerData::GetBoolParam("ShowBrasslanSomeFingers", GameDataManager::getCurrentChannel() != GameChannel::纯净包);
}

// --- Opening and closing ---

void OpenEggUI::Show(const OpenEggParam& param, int depth, const CallBack_Void& callback) {
    OpenEggUI& screen = *open(depth < 0 ? Depth::onTop(GAP) : depth);
    screen.callbackFun = callback;
    screen.RefreshPage(param);
    screen.advertise();
    screen.PlayIconChange();
}
void OpenEggUI::setUp() {
    checkTime();
    PetModelManager::GetPetEggModel(*normalEgg);
    PetModelManager::GetSuperPetEggModel(*superEgg);
}
void OpenEggUI::enabled() {
    firstRefresh = true;
    isNormalFree = isNormalFree || freeEgg.isDue();
}
void OpenEggUI::OnClose() {
    hide();
    std::exchange(callbackFun, nullptr)();
}
void OpenEggUI::RefreshThis() {
    param.fragmentId = PetManager::mInf->getWeaponIndex({});
    OnClose();
}
void OpenEggUI::OpenShop() { PetManager::mInf->OpenShop(); }

// --- The page ---

Row<PayConfigItem> OpenEggUI::priceOf(EggType type) const {
    const OpenEggInfo& eggs = PetRewardManager::current().getOpenEggInfo(param.from);
    return PayManager::getConfig(type == EggType::Normal ? eggs.configNormalId : eggs.configSuperId);
}

void OpenEggUI::RefreshPage(const OpenEggParam& wanted) {
    param = wanted;
    CheapBuy_DanChou->withdraw();
    CheapBuy_TenLianChou->withdraw();
    isFreeToWeapom = isSuperEggFree();
    offerDiscounts();
    RefreshCoin();
    RefreshDiamond();
    firstRefresh = false;
    refresh();
    odds->setText(textOf("幸运蛋概率：{}", PetRewardManager::current().oddsText(param.from)));
}
void OpenEggUI::refresh() {
    isNormalFree ? mNormal->showWord(FREE) : RefreshPayConfig(priceOf(EggType::Normal), *mNormal, NORMAL_NAME);
    isSuperEggFree() ? mAdvance->showWord(FREE) : RefreshPayConfig(priceOf(EggType::Advanced), *mAdvance, SUPER_NAME);
    pointFinger();
    const EggKind kind = kindOf(param.from);
    if (kind != EggKind::Pet && kind != EggKind::Weapon)  // nobody in particular asks, as before the screen knows its request
        return labGoal->setText("蛋里藏着什么宝贝呢？");
    const std::string& name = ItemManager::instance->GetItem(param.requireItemId).name;
    const bool spare = ItemManager::instance->owns(param.requireItemId);
    labGoal->setText(kind == EggKind::Weapon ? textOf("为[ffe873]{}[-]寻找神兵", name)
                     : spare                 ? textOf("{}的碎片，可以在[ffe873]活动[-]里兑换", name)
                                             : textOf("收集碎片，召唤[ffe873]{}[-]和伙伴们", name));
}
void OpenEggUI::pointFinger() {
    const bool onlyNormalIsFree = isNormalFree && !isSuperEggFree();
    normalFinger->setActive(onlyNormalIsFree && showsFingers());
    spfinger->setActive(!onlyNormalIsFree && showsFingers());
}
// A weapon's egg holds the weapons of the hero who asks, all others pets or what calls them.
void OpenEggUI::advertise() {
    std::vector<IconMessages> weapons;
    if (kindOf(param.from) == EggKind::Weapon)
        for (int i = 0; const WeaponId weapon = RoleConfig::getRoleWeaponIdByIndex(HeroId(param.requireItemId), i); ++i)
            weapons.push_back({ItemManager::instance->GetItem(weapon.value).spriteName, WEAPON_SIZE});
    myIconShow->advertise(weapons);
}
void OpenEggUI::offerDiscounts() {
    if (!firstRefresh || Payments::hasEverPaid())
        return;
    if (!isNormalFree && CheapBuy::isDue(CheapPos::NormalEgg) && PetManager::mInf->CanBuyWarriorGift())
        CheapBuy_DanChou->offer();
    if (!isFreeToWeapom && CheapBuy::isDue(CheapPos::SuperEgg))
        CheapBuy_TenLianChou->offer();
}
void OpenEggUI::RefreshPayConfig(Row<PayConfigItem> record, PayButton& info, const char* message) {
    if (!record)
        return info.showWord(message);
    info.show(*record, message);
    info.showFragmentRow(*record);
}
void OpenEggUI::RefreshCoin() { labCoin->refresh(); }
void OpenEggUI::RefreshDiamond() { labDiamond->refresh(); }
CheapBuy& OpenEggUI::discount() const { return CheapBuy_TenLianChou->isOffered() ? *CheapBuy_TenLianChou : *CheapBuy_DanChou; }
void OpenEggUI::RefreshRemainTime() { discount().RefreshRemainTime(); }
void OpenEggUI::CheapBuyAniEnd() { discount().CheapBuyAniEnd(); }
void OpenEggUI::PlayIconChange() { myIconShow->PlayIconChange(); }

void OpenEggUI::OnTime() {
    if (!isNormalFree && freeEgg.isDue()) {
        isNormalFree = true;
        CheapBuy_DanChou->withdraw();
        refresh();
    }
    rlFreeNormal->setActive(!isNormalFree);
    if (const int left = freeEgg.secondsLeft(); std::exchange(shownSeconds, left) != left)
        labFreeNormal->setText(textOf("{:02}:{:02}:{:02}", left / 3600, left / 60 % 60, left % 60));
}

// --- A draw ---

void OpenEggUI::OnNormalEgg() { request(EggType::Normal); }
void OpenEggUI::OnSuperEgg() { request(EggType::Advanced); }
void OpenEggUI::request(EggType type) {
    if (EggRewardUI::instance) {
        EggRewardUI::instance->isChannelActivity = false;
        EggRewardUI::instance->numInTip = EggRewardUI::FIRST_TIP;
    }
    OnGetEgg(type, false);
}

// The number of a draw in the logs: 1 and 2 for the two eggs of the first source, 3 and 4 for those of the next, and so on.
int OpenEggUI::eggId() const {
    const bool counted = param.from >= OpenEggFrom::Exchange_Pet && param.from <= OpenEggFrom::Weapon_Page;
    return counted ? 2 * int(param.from) - 1 + int(eggType) : 0;
}

void OpenEggUI::OnGetEgg(EggType type, bool force) {
    eggType = type;
    if (kindOf(param.from) == EggKind::Weapon)  // the last egg may have brought the hero a weapon: this one holds the next
        param.fragmentId = PetManager::mInf->getWeaponIndex(HeroId(param.requireItemId));
    const std::string page = param.mFromPage == EnterPetFrom::Normal ? "" : textOf("{}", int(param.mFromPage));
    PayIntent::save({PayReason::Buy, ItemID::Egg, eggId(), LOG_PAGE, PayPos::十连抽界面, page});
    if (type == EggType::Normal)
        PetRewardManager::current().GetEggReward(param.from);
    else if (!PetRewardManager::current().hasPack(param, isFreeToWeapom))
        return Tips::show("这颗蛋还没准备好，请稍后再来");
    if (!openForFree())
        sell(force);
}
bool OpenEggUI::openForFree() {
    if (eggType == EggType::Normal) {
        if (!std::exchange(isNormalFree, false))
            return false;
        freeEgg.take();
    } else if (!(isFreeTo = ItemManager::instance->UseItem(ItemID::Egg, 1)))
        return false;
    PlayOpenAnim(eggType);
    if (eggType == EggType::Normal || !isSuperEggFree())
        RefreshPage(param);
    return true;
}
void OpenEggUI::sell(bool force) {
    const bool normal = eggType == EggType::Normal;
    // The reward screen's buttons show the ordinary prices, so they must not charge the discount's money.
    if ((normal ? CheapBuy_DanChou : CheapBuy_TenLianChou)->inForce() && !EggRewardUI::isOpen())
        MoneyOffer::sell(MoneyOffer::WarriorGift, PayPos::十连抽界面,
                         [&] { normal ? OnPayCheapDanChouResult(true) : OnPayCheapTenLianChouResult(true); });
    else
        buy(priceOf(eggType), {.moneyPaid = force}, PayIntent::current().last, [this](Sale) { PlayOpenAnim(eggType); });
}
void OpenEggUI::onDiscountPaid(bool result, EggType type) {
    if (!result)
        return;
    CheapBuy::take();
    PlayOpenAnim(type);
}

void OpenEggUI::PlayOpenAnim(EggType type) {
    PetRewardManager& eggs = PetRewardManager::current();
    const bool normal = type == EggType::Normal;
    const std::vector<ItemStack> items = normal ? std::vector{PetRewardManager::withFragment(eggs.GetMostRecentRewardItem(), param)}
                                                : eggs.openPack(param, std::exchange(isFreeToWeapom, false));
    Goods::add(items);
    LogSender::SendCollectInfo(items, eggId());
    EggRewardUI::Show(param.from, priceOf(type), items, param.requireItemId, param.fragmentId, param.fragmentCout, openEggCenter,
                      {this, &OpenEggUI::RefreshThis}, !normal && isFreeTo, false);
}

void OpenEggUI::describe(Description<OpenEggUI>& d) {
    FIELDS(d, openEggCenter);
    CHILDREN(d, mNormal, mAdvance, CheapBuy_DanChou, CheapBuy_TenLianChou, normalEgg, superEgg, rlFreeNormal, normalFinger, spfinger, labFreeNormal,
             labGoal, odds, myIconShow);
    d.child("top/coins/amount", &OpenEggUI::labCoin).child("top/gems/amount", &OpenEggUI::labDiamond);
    MESSAGES(d, OnNormalEgg, OnSuperEgg, OpenShop);
}
