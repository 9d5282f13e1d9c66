#pragma once
#include "game/ui/GameScreen.h"

// Explains the month card.
class UIPackageMonthDetail : public GameScreen<UIPackageMonthDetail> {
public:
    static constexpr const char* Name = "UIPackageMonthDetail";

    static void Show();
    void OnClose() override { hide(); }
    static void describe(Description<UIPackageMonthDetail>& d);
};
