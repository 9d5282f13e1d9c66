#include "game/activities/channel/LuckyItem.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/TextureWidget.h"
#include "game/activities/rules/ChannelActivityConfig.h"
#include "game/activities/rules/UIChannelActivityManager.h"
#include "game/core/ItemManager.h"

void LuckyItem::show(const LuckyWheelConfig& slot) {
    const bool item = slot.isInGame != 0;
    ItemSprite->node().setActive(item);
    ItemTexture->node().setActive(!item);
    if (item)
        ItemSprite->setPicture(slot.ItemId() == ItemID::Diamond ? "shop_6" : ItemManager::instance->GetItem(slot.ItemId()).spriteName);
    else
        ItemTexture->setPicture(UIChannelActivityManager::instance->DownLoadedLuckyImageDict[slot.sequenceId]);
    NumLabel->setText(textOf("X{}", slot.Nums()));
}

void LuckyItem::describe(Description<LuckyItem>& d) { CHILDREN(d, border, prize, ItemSprite, ItemTexture, NumLabel); }
