/*
 * Runs the prop shop over a paused run: it builds a row for each prop, moves a slider along with
 * the scrolling, and carries out purchases. Showing the screen takes the pause and rebuilds the
 * rows; hiding it gives the pause back under the same owner. The height worked out in buildRows is
 * what onScroller later measures against.
 */
#include "game/shop/PropShopUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/core/Purchase.h"
#include "game/facade/NimUIInterface.h"
#include "game/run_screens/rules/PropManager.h"
#include "game/shop/store/PropShopItemUI.h"

static constexpr const char* ROW = "screens/shop/parts/prop_row";
static constexpr float FIRST_ROW = 280, ROW_HEIGHT = 220, MARGIN = 120;
static constexpr float SLIDER_TOP = 282, SLIDER_BOTTOM = -290;
static constexpr int TOP_UP = 70, LOG_PAGE = 13;

void PropShopUI::setUp() { rlContainer->setTarget(this); }
void PropShopUI::enabled() {
    NimUIInterface::instance->setGameRunPause(true, this);
    buildRows();
}
void PropShopUI::disabled() {
    if (NimUIInterface::instance)
        NimUIInterface::instance->setGameRunPause(false, this);
}

// At each showing, because the screen is kept from run to run and the holiday boss has a prop of its own.
void PropShopUI::buildRows() {
    // The list is emptied as the old rows go, because its size names and places the new ones,
    // counting from 0.
    for (const Ref<PropShopItemUI>& row : std::exchange(models, {}))
        row->node().destroy();
    for (const Row<PropShopItem> item : PropManager::getInstance().getItems()) {
        const Ref<Node> row = Templates::current().copy(ROW, rlContainer->node());
        row->name = textOf("row{}", models.size());
        // The first three rows stand at 280, 60 and -160. The size is read before the row joins
        // the list.
        row->setLocalPosition({0, FIRST_ROW - ROW_HEIGHT * float(models.size()), 0});
        models.emplace_back(row->component<PropShopItemUI>())->Initialize(*item);
    }
    // Three rows give 120 + 660 = 780.
    mContainerHeight = MARGIN + ROW_HEIGHT * float(models.size());
    rlContainer->generalCollider(mContainerHeight);
}
void PropShopUI::RefreshPage() {
    for (const Ref<PropShopItemUI>& row : models)
        row->Refresh();
}
void PropShopUI::onScroller(float panelSize) {
    // Content that fits the panel gives 0, which also avoids a division by zero. With a height of
    // 780, a panel of 580 and y at 100, the share is 0.5 and the slider stands at -4.
    const float share = mContainerHeight > panelSize ? rlContainer->node().localPosition().y / (mContainerHeight - panelSize) : 0;
    spSlider->setLocalPosition({0, mix(SLIDER_TOP, SLIDER_BOTTOM, clamp(share, 0.0f, 1.0f)), 0});
}

void PropShopUI::OnBuyItem(const PropShopItem& item, bool force) {
    if (item.itemId == ItemID::None)
        return;  // there is nothing to hand over, so nothing is taken
    const PurchasePolicy policy{.moneyPaid = force,
                                .free = false,
                                .tips = true,
                                .afterTopUp = PurchasePolicy::OneMoreTry,
                                .topUp = PurchasePolicy::fixedTopUp<TOP_UP, TOP_UP>};
    const Row<PayConfigItem> price = PayManager::getConfig(item.payConfigId);
    // A forced purchase goes ahead only if it can be paid at once; otherwise nothing happens. The
    // purchase counts as 1, while the player receives item.nums pieces.
    if (!force || canPayAtOnce(price, policy))
        buy(price, policy, {PayReason::Buy, item.itemId, 1, LOG_PAGE, PayPos::升级界面},
            [&](Sale) { ItemManager::instance->AddItem(item.itemId, item.nums); });
}

void PropShopUI::describe(Description<PropShopUI>& d) { CHILDREN(d, rlContainer, spSlider); }
