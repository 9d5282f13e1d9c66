#pragma once
#include "engine/scene/Component.h"
#include "game/older/OlderPrice.h"

class Button;
class GrowthColumns;
class Label;
class Sprite;

// The two buttons of a level-up panel, one level and to the top, with their prices.
class LevelButtons : public Component {
public:
    void show(bool atTop, OlderPrice one, OlderPrice all);
    static void describe(Description<LevelButtons>& d);

private:
    Ref<Button> ClicktoTop, btnOne;
    Ref<Sprite> ClicktoAddone, jinbi, jinbiAll;
    Ref<Label> cost, costAll;
    Ref<Node> prices, wordAll;
    Ref<GrowthColumns> columns;  // of the values above
};
