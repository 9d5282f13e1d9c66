#pragma once
#include "engine/draw/Image.h"
#include "engine/scene/Component.h"
#include "game/core/Callback.h"

class Label;
class TextureWidget;

// One entry of the channel's activity screen.
class UIChannelActivityItem : public Component {
public:
    Ref<TextureWidget> Image;
    Ref<Node> Finger, MoreActivity;  // the latter stands in for a missing picture of the further activities
    Ref<Node> priceTag;
    Ref<Label> labPrice, hint;  // the latter on MoreActivity
    CallBack_Void action;

    void OnClick() { action(); }
    static void describe(Description<UIChannelActivityItem>& d);
};
