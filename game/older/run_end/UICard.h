#pragma once
#include "engine/scene/Component.h"

class Label;
class ScaleTween;
class Sprite;

// The card that flips in on the settlement when the run has won an equipment. A tap claims its rewards; the equipment
// panel can claim them later.
class UICard : public Component {
public:
    static inline Ref<UICard> self;
    static void setOpenId(int equipment);     // which of the hero's six the next card shows
    static void GetAllReward(int equipment);  // applies its bonuses, unless they were claimed before
    void Card_EquipOn();
    void reset();  // hides the card without claiming it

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
