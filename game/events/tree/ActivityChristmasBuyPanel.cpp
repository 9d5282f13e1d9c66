#include "game/events/tree/ActivityChristmasBuyPanel.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/Callback.h"
#include "game/core/ItemManager.h"
#include "game/core/PayConfigItem.h"
#include "game/core/PayLogInfo.h"
#include "game/core/Purchase.h"
#include "game/core/Tips.h"
#include "game/events/rules/ActivityChristmasManager.h"
#include "game/events/tree/ActivityChristmasMainPanel.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/sdk/LogSender.h"
#include "game/shop/PriceFace.h"

using Tools = ActivityChristmasManager;

static constexpr int DEPTH = 100, PACK = 3, EACH_IN_PACK = 20;
static constexpr PayPos SPENT_AT{75};

static bool pay(const PayConfigItem& price, int intentItem, const CallBack_Void& grant) {
    return sold(buy(&price, {}, {PayReason::Buy, intentItem, -1, -1, SPENT_AT}, [&](Sale) { grant(); }));
}

void ActivityChristmasBuyPanel::Show() { open(DEPTH); }
void ActivityChristmasBuyPanel::ShowPage() {
    for (std::size_t i = 0; i < vecLabPrice.size(); ++i)
        vecLabPrice[i]->show(i == 0 ? ItemID::Coin : ItemID::Diamond, vecPriceNum.at(i));
}

void ActivityChristmasBuyPanel::OnClickBuyBucket() { buyTool(0, "水壶"); }
void ActivityChristmasBuyPanel::OnClickBuyMagnifier() { buyTool(1, "放大镜"); }
void ActivityChristmasBuyPanel::OnClickBuySpade() { buyTool(2, "铁锹"); }

void ActivityChristmasBuyPanel::buyTool(int index, const char* name) {
    const int tool = Tools::ConstBucketID + index, amount = vecPriceNum.at(std::size_t(index));
    const PayConfigItem price = tool == Tools::ConstBucketID ? PayConfigItem{.priceInCoin = amount, .priceInLess = amount < 10000 ? 10000 : 30000}
                                                             : PayConfigItem{.priceInDiamond = amount, .priceInLess = amount < 70 ? 70 : 180};
    Tips::show(textOf(pay(price, tool, [tool] { ItemManager::instance->AddItem(tool, 1); }) ? "成功购买1个{}" : "购买{}失败", name));
}

void ActivityChristmasBuyPanel::DealOnClickBuyPackage() {
    LogSender::SendPageLog(false, ActivityChristmasMainPanel::LOG_NAME, "辛勤礼包");
    OnClickBuyPackage();
}
void ActivityChristmasBuyPanel::OnClickBuyPackage() {
    const int amount = vecPriceNum.at(PACK);
    const bool bought = pay({.priceInDiamond = amount,
                             .priceInLess = amount < 70    ? 70
                                            : amount < 180 ? 180
                                                           : 600},
                            ItemID::Diamond, [] {
                                for (const int tool : {Tools::ConstBucketID, Tools::ConstMagnifierID, Tools::ConstSpadeID})
                                    ItemManager::instance->AddItem(tool, EACH_IN_PACK);
                            });
    Tips::show(bought ? "成功购买：\n水壶x20\n放大镜x20\n铁锹x20" : "购买礼包失败");
}

void ActivityChristmasBuyPanel::OnClickGotoMap() {
    LogSender::SendPageLog(true, ActivityChristmasMainPanel::LOG_NAME, "关卡选择界面");
    OnClose();
    if (ActivityChristmasMainPanel::instance)
        ActivityChristmasMainPanel::instance->OnClose();
    if (ModelLevel_Gamelevel::self)
        ModelLevel_Gamelevel::self->OpenLittleFingerById(ModelLevel_ReadDatas::Alldata->lastLevelIndex());
}

void ActivityChristmasBuyPanel::OnClose() {
    if (ActivityChristmasMainPanel::instance)
        ActivityChristmasMainPanel::instance->UpdateToolState();
    close();
}

void ActivityChristmasBuyPanel::describe(Description<ActivityChristmasBuyPanel>& d) {
    FIELDS(d, vecPriceNum, vecLabPrice);
    MESSAGES(d, OnClickBuyBucket, OnClickBuyMagnifier, OnClickBuySpade, DealOnClickBuyPackage, OnClickGotoMap);
}
