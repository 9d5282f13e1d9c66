#pragma once
#include "engine/scene/Component.h"

class Label;
class Sprite;
class TextureWidget;
struct LuckyWheelConfig;

// Shows one prize of the channel's wheel: an item's sprite, or a downloaded picture.
class LuckyItem : public Component {
public:
    void show(const LuckyWheelConfig& slot);
    void setMarked(bool marked) { border->setActive(marked); }
    void setPrizeShown(bool shown) { prize->setActive(shown); }
    static void describe(Description<LuckyItem>& d);

private:
    Ref<Node> border, prize;
    Ref<Sprite> ItemSprite;
    Ref<TextureWidget> ItemTexture;
    Ref<Label> NumLabel;
};
