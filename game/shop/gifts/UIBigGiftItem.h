#pragma once
#include "engine/base/Ease.h"
#include "engine/scene/Component.h"
class Label;
class Sprite;

// One item of the starter gift (screens/shop/parts/BigGiftsItem1). Its icon can fly to a place in the world and fade there.
class UIBigGiftItem : public Component {
public:
    void SetInfo(int itemid, int num);
    void Refresh();
    void SetFlyParams(Point position, Ease type, float time, float delay, float scale);  // sets the way, and starts
    void StartFly();
    void AnimationEnd();
    static void describe(Description<UIBigGiftItem>& d);

private:
    Ref<Label> numLabel, NameLabel;
    Ref<Sprite> icon;
    int ItemId = 0, Num = 0;
    Point targetposition;
    Ease moveType = Ease::Line;
    float delay = 0, movetime = 0, changescale = 1;
};
