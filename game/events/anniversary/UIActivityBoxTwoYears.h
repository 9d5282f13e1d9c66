#pragma once
#include "game/ui/GameScreen.h"

// Shows what one of the three reward boxes of the anniversary competition holds.
class UIActivityBoxTwoYears : public GameScreen<UIActivityBoxTwoYears> {
public:
    static constexpr const char* Name = "UIActivityBoxTwoYears";

    static void Show(int tier);  // from 0, the box of the first place
    void init(int tier);
    void Refresh();
    void enabled() override { Refresh(); }
    static void describe(Description<UIActivityBoxTwoYears>& d);

private:
    Ref<Node> tiers;
    int m_index = 0;
};
