#pragma once
#include "engine/scene/Component.h"
#include "game/facade/DataController.h"

class Label;
class ScaleTween;
class Sprite;

// The card that flips in on the settlement when an equipment was won. A tap claims it; otherwise the equipment panel can.
class UICard : public Component {
public:
    void Card_EquipOn();
    void frameStep(float dt) override;
    static void describe(Description<UICard>& d);

private:
    Ref<Node> Cardsystem;
    Ref<ScaleTween> card;
    Ref<Sprite> cardIcon;
    Ref<Label> cardName;
    int shown = -1;  // the equipment
};
