#include "game/activities/channel/UIChannelActivityItem.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/TextureWidget.h"

void UIChannelActivityItem::describe(Description<UIChannelActivityItem>& d) {
    d.child("Image", &UIChannelActivityItem::Image);
    CHILDREN(d, Finger, MoreActivity, priceTag, labPrice, hint);
    MESSAGES(d, OnClick);
}
