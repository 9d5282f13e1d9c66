#include "game/shop/ShopUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Grid.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/Sprite.h"
#include "game/ads/IosFreeVideoManager.h"
#include "game/ads/OrrinSDKAssist.h"
#include "game/core/FileUtil.h"
#include "game/facade/DataController.h"
#include "game/facade/ItemCount.h"
#include "game/sdk/ServiceBridge.h"
#include "game/shop/packs/UIPackageMech.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/shop/store/ShopItemSc.h"
#include "game/shop/store/VipUI.h"
#include "game/ui/UIManager.h"
#include "game/ui/kit/RowList.h"
#include <algorithm>

static constexpr const char *PAGE = "screens/shop/parts/shop_page", *ROW = "screens/shop/parts/shop_item";
static constexpr const char *WIDE_PAGE = "screens/shop/parts/shop_page_wide", *WIDE_ROW = "screens/shop/parts/shop_item_wide";
static constexpr std::size_t ROWS_A_PAGE = 6, FEW = 3;
static constexpr float PAGE_WIDTH = 720;
static constexpr int IOS_ONLY_ROW = 8;
static constexpr IosVideoType VIDEO = IosVideoType::商店界面;

const std::vector<ShopItem> ShopUI::BUILT_IN = {
    {1, ItemID::Coin, 10000, "金币10000", "shop_1", 5, ShopItem::NORMAL}, {2, ItemID::Coin, 30000, "金币30000", "shop_2", 10, ShopItem::NORMAL},
    {3, ItemID::Diamond, 20, "钻石20", "shop_4", 2, ShopItem::NORMAL},    {4, ItemID::Diamond, 70, "钻石70", "shop_5", 6, ShopItem::NORMAL},
    {5, ItemID::Diamond, 180, "钻石180", "shop_6", 12, ShopItem::NORMAL}, {6, ItemID::Diamond, 600, "钻石600", "zuanshi  4", 30, ShopItem::NORMAL},
};

const char* ShopUI::Config_Name() { return DataController::IsIos() ? "shopConfig-vios" : "shopConfig"; }

void ShopUI::InitShopConfig() {
    std::vector<ShopItem> sample = BUILT_IN;
    for (ShopItem& offer : sample)
        offer.type.clear();
    FileUtil::writeConfigToFile(Config_Name(), sample, false);
}

void ShopUI::Show(const std::string& formName, int depth, const CallBack_Void& onBackEvt) {
    ShopUI& shop = *open(Depth::orOnTop(depth));
    shop.fromName = formName;
    shop.onBackEvt = onBackEvt;
}
void ShopUI::OnClose() {
    close();
    if (!fromName.empty())
        UIManager::instance->ShowPanel(fromName);
    onBackEvt();
}

void ShopUI::setUp() {
    shopItemps.mayShrink = true;
    buildRows();
    shopItemps.listeners.push_back(this);
}
void ShopUI::RefreshUserCurrency() { ItemCount::refreshAllBelow(node()); }
void ShopUI::refresh() {
    RefreshUserCurrency();
    mVip->reset();
    showVideoOrPrivilege();
    btnMech->setActive(UIPackageMech::s_item().Count() < 1);
    endRoutines("RefreshSpecialShopItems");
    run(RefreshSpecialShopItems());
}

// --- Rows and pages ---

// A page of few offers gives each the whole width.
void ShopUI::addPage(const std::vector<const ShopItem*>& offers) {
    const bool few = offers.size() <= FEW;
    const Ref<Node> page = Templates::current().copy(few ? WIDE_PAGE : PAGE, *pages);
    page->setLocalPosition({int(rlContains.size()) == pageIndex ? 0 : PAGE_WIDTH, 0, 0});
    rlContains.push_back(page);
    page->name = textOf("page{}", rlContains.size());
    for (const ShopItem* offer : offers) {
        const Ref<Node> row = Templates::current().copy(few ? WIDE_ROW : ROW, *page);
        row->name = textOf("offer{}", offer->id);
        items.emplace_back(row->component<ShopItemSc>())->Initialize(*offer);
    }
    page->component<Grid>()->layOut();
}
void ShopUI::buildRows() {
    for (const Ref<Node>& page : std::exchange(rlContains, {}))
        page->destroy();
    items.clear();
    std::vector<std::vector<const ShopItem*>> offers(1);
    std::size_t index = 0;
    for (const ShopItem& item : shopItemps.rows()) {
        if (!DataController::IsIos() && (item.id == IOS_ONLY_ROW || item.name == "勇士礼包"))
            continue;
        const std::size_t page = index++ / ROWS_A_PAGE;  // a row that isn't offered still counts for the page on which the next one stands
        if (!item.isOffered())
            continue;
        offers.resize(max(offers.size(), page + 1));
        offers[page].push_back(&item);
    }
    pageIndex = min(pageIndex, int(offers.size()) - 1);  // the player stays on his page while there is one
    for (const std::vector<const ShopItem*>& page : offers)
        addPage(page);
    showArrows();
}

static void slide(Node& page, float from, float to) {
    PositionTween& tween = *page.component<PositionTween>();
    tween.from = {from, 0, 0};
    tween.to = {to, 0, 0};
    tween.restart();
}
void ShopUI::turnPage(int by) {
    const int next = ResetIndexOfPage(pageIndex + by);
    if (next == pageIndex)
        return;
    slide(*rlContains[std::size_t(pageIndex)], 0, -float(by) * PAGE_WIDTH);
    slide(*rlContains[std::size_t(next)], float(by) * PAGE_WIDTH, 0);
    pageIndex = next;
    showArrows();
}
void ShopUI::showArrows() {
    btn_Left->setActive(pageIndex > 0);
    btn_Right->setActive(pageIndex == 0 || pageIndex + 1 < int(rlContains.size()));
    points->show<Sprite>(int(rlContains.size()),
                         [this](Sprite& point, int page) { point.setPicture(page == pageIndex ? "page_dot_on" : "page_dot"); });
}

// --- Offers ---

void ShopUI::OnClick(const ShopItem& item) { ShopItem(item).take(); }  // a copy: a sale may have the rows built anew
void ShopUI::OnClickMeck() { UIPackageMech::Show(); }
void ShopUI::OnBuVip() {
    MoneyOffer::sell(MoneyOffer::Privilege, PayPos::商店界面, [this] {
        DataController::instance->saveBuyVip();
        DataController::instance->tryGiveReward();
    });
}

Routine ShopUI::RefreshSpecialShopItems() {
    AWAIT(nextFrame());
    if (!std::ranges::all_of(items, [](const Ref<ShopItemSc>& row) { return row->bindItem.isOffered(); }))
        buildRows();
}

// --- The video ---

void ShopUI::showVideoOrPrivilege() {
    const bool ios = DataController::IsIos();
    if (!ios && !Platform::isAndroid() && !Platform::isTestMode())
        return;
    const bool video = ios || OrrinSDKAssist::isADVideoOpen(VIDEO);
    mVip->node().setActive(!video);
    rlVideo->setActive(video);
    objIosVideoBtn->setActive(ios);
    objAndroidVideoBtn->setActive(video && !ios);
    objRedPoint->setActive(videoBadge.isDue());
}
void ShopUI::OnClickPlayAndroidVideoBtn() { OrrinSDKAssist::AndroidPlayVideo(int(VIDEO), ItemID::Diamond, VIDEO_DIAMONDS, {this, &ShopUI::onVideo}); }
void ShopUI::OnClickPlayVideoBtn() {
    IosFreeVideoManager::PlayVideo(int(VIDEO), ItemID::Diamond, VIDEO_DIAMONDS, [shop = Ref(this)] {
        if (shop)
            shop->onVideo(true);
    });
}
void ShopUI::onVideo(bool watched) {
    if (watched)
        videoBadge.watched();
}

void ShopUI::describe(Description<ShopUI>& d) {
    CHILDREN(d, pages, btn_Left, btn_Right, btnMech, objAndroidVideoBtn, objIosVideoBtn, objRedPoint, rlVideo, points, mVip);
    MESSAGES(d, OnClickLeft, OnClickRight, OnClickMeck, OnClickPlayAndroidVideoBtn, OnClickPlayVideoBtn);
}
