#include "game/shop/gifts/UIBigGiftItem.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/AlphaTween.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"

static constexpr float FADE = 50 / 60.0f;  // seconds

void UIBigGiftItem::SetInfo(int itemid, int num) {
    ItemId = itemid;
    Num = num;
}
void UIBigGiftItem::Refresh() {
    const Item& item = ItemManager::instance->GetItem(ItemId);
    numLabel->setText(textOf("X{}", Num));
    icon->setPicture(item.spriteName);
    NameLabel->setText(item.name);
}

void UIBigGiftItem::SetFlyParams(Point position, Ease type, float time, float wait, float scale) {
    targetposition = position;
    moveType = type;
    movetime = time;
    delay = wait;
    changescale = scale;
    StartFly();
}
void UIBigGiftItem::StartFly() {
    PositionTween::beginInWorld(icon->node(), targetposition, movetime, moveType, delay);
    ScaleTween::begin(icon->node(), {changescale, changescale, 1}, movetime);
    after(movetime + delay, &UIBigGiftItem::AnimationEnd);
}
void UIBigGiftItem::AnimationEnd() { AlphaTween::begin(icon->node(), 0, FADE); }

void UIBigGiftItem::describe(Description<UIBigGiftItem>& d) { CHILDREN(d, numLabel, NameLabel, icon); }
