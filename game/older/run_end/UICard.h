#pragma once
#include "engine/scene/Component.h"

class Label;
class ScaleTween;
class Sprite;

// The card that flips in on the settlement when an equipment was won. A tap claims it; otherwise the equipment panel can.
class UICard : public Component {
public:
    static inline Ref<UICard> self;
    static void setOpenId(int equipment);     // which of the hero's six the next card shows
    static void GetAllReward(int equipment);  // applies its bonuses, unless they were claimed before
    void Card_EquipOn();
    void reset();  // puts the card away unclaimed

    void created() override { self = this; }
    void frameStep(float dt) override;
    static void describe(Description<UICard>& d);

private:
    Ref<Node> Cardsystem;
    Ref<ScaleTween> card;
    Ref<Sprite> cardIcon;
    Ref<Label> cardName;
    int shown = -1;  // the equipment
};
