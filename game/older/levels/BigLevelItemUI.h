#pragma once
#include "game/older/levels/BasicLevelItemUI.h"

class Label;
class Sprite;

// A chapter as an entry of the older list.
class BigLevelItemUI : public BasicLevelItemUI {
public:
    void Refresh() override;
    static void describe(Description<BigLevelItemUI>& d);

private:
    Ref<Sprite> spBg1, spBgTopLeft;
    Ref<Label> labName, labState, labBtn;
    Ref<Node> aniArrow;  // may be null
};
