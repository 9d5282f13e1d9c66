#pragma once
#include "engine/draw/View.h"
#include "engine/scene/Component.h"
#include "game/activities/rules/ExchangeItem.h"

class Button;
class ItemSlot;
class Label;
class ProgressBar;
class Sprite;

// One offer of the fragment exchange: the reward, how many fragments the player has of those needed, whether he
// should rather keep them, and its button.
class ExchangeItemUI : public Component {
public:
    void bindData(const ExchangeItem& data);
    void Refresh();
    void View();  // the button: exchanges, but asks first when a missing pet needs the fragments

    static void describe(Description<ExchangeItemUI>& d);

private:
    void exchange();
    void OnConfirmed(bool) { exchange(); }

    ExchangeItem bindItem;
    Ref<ItemSlot> reward;
    Ref<Label> labReward, labNeed, labProgress;
    Ref<Sprite> spLogo;
    Ref<ProgressBar> spProgress;
    Ref<Button> btnExchange;
};
