#include "game/shop/gifts/UIBigGifts_FreshMan.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameDataManager.h"
#include "game/core/PlayerUtils.h"
#include "game/core/Tips.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/sdk/ServerData.h"
#include "game/shop/gifts/UIBigGiftItem.h"
#include "game/shop/gifts/UIBigGifts.h"
#include "game/shop/rules/Goods.h"

static constexpr const char* ITEM = "screens/shop/parts/BigGiftsItem1";
static constexpr float ITEM_PITCH = 130;
static constexpr float FLIGHT = 0.5f, FLIGHT_GAP = 0.2f, TIP_TIME = 0.3f;  // seconds
static constexpr int COVER_DEPTH = 9;                                      // over all of an item but its icon

bool UIBigGifts_FreshMan::GetBoolParam(std::string_view key, bool defaultVal) { return ServerData::GetBoolParam(key, defaultVal); }

void UIBigGifts_FreshMan::Show() { open()->RefreshPage(); }
void UIBigGifts_FreshMan::RefreshPage() {
    BigGiftsItemList = UIBigGiftsManager::current().otherItems(BigGiftsOtherConfig::FreshMan);
    RefreshItems(BigGiftsItemList);
}
void UIBigGifts_FreshMan::RefreshItems(const std::vector<BigGiftsItem>& list) {
    for (Node& before : ItemsObj->children())
        before.destroy();
    BigGiftsItemObjList.clear();
    for (std::size_t i = 0; i < list.size(); ++i) {
        const Ref<Node> widget = Templates::current().copy(ITEM, *ItemsObj);
        widget->name = textOf("BigGiftsItem_{}", i);
        widget->setLocalPosition({ITEM_PITCH * (float(i) - float(list.size() - 1) / 2), 0, 0});
        UIBigGiftItem& item = *BigGiftsItemObjList.emplace_back(widget->component<UIBigGiftItem>());
        item.SetInfo(list[i].itemId, list[i].count);
        item.Refresh();
    }
}

bool UIBigGifts_FreshMan::take() {
    if (!btnGet->active())
        return false;
    btnGet->setActive(false);
    PlayerUtils::Save(UIBigGiftsManager::FRESH_MAN_KEY, 1);
    Goods::add(BigGiftsItemList);
    return true;
}
void UIBigGifts_FreshMan::OnGetButtonClick() { take() ? run(ShowItemsFly()) : goOn(); }
void UIBigGifts_FreshMan::OnClose() {
    if (take())
        announce();
    goOn();
}

Routine UIBigGifts_FreshMan::ShowItemsFly() {
    bg->depth = COVER_DEPTH;
    const Ref<Node> counter = ModelLevel_Gamelevel::self ? ModelLevel_Gamelevel::self->node().below("coins") : ItemsObj;
    for (std::size_t i = 0; i < BigGiftsItemObjList.size(); ++i)
        BigGiftsItemObjList[i]->SetFlyParams(counter->worldPosition(), Ease::InCubic, FLIGHT, FLIGHT_GAP * float(i), 1);
    AWAIT(seconds(FLIGHT_GAP * float(BigGiftsItemObjList.size()) + FLIGHT));
    announce();
    AWAIT(seconds(TIP_TIME));
    goOn();
}
void UIBigGifts_FreshMan::announce() const { Tips::show(Goods::tipOf("获得新手礼包", BigGiftsItemList)); }

void UIBigGifts_FreshMan::goOn() {
    close();
    const bool offers = GetBoolParam("ShowBigGiftsAfterFreshMan", GameDataManager::getCurrentChannel() != GameChannel::纯净包);
    if (offers && UIBigGiftsManager::current().NeedShowBigGifts)
        UIBigGifts::Show(BigGiftsType::Warrior, BigGiftsShowPostion::AfterFreshMan);
    else if (ModelLevel_Gamelevel::self)
        ModelLevel_Gamelevel::self->openGuidedLevel();
}

void UIBigGifts_FreshMan::describe(Description<UIBigGifts_FreshMan>& d) {
    CHILDREN(d, ItemsObj, btnGet, bg);
    MESSAGES(d, OnGetButtonClick);
}
