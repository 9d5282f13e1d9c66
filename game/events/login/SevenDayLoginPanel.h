#pragma once
#include "game/ui/GameScreen.h"

class Button;

// The week of login rewards: taken days are stamped, today's glows and can be claimed.
class SevenDayLoginPanel : public GameScreen<SevenDayLoginPanel> {
public:
    static constexpr const char* Name = "SevenDayLoginPanel";

    // The title calls it on a player's first day. It shows nothing: the panel opens only from its buttons, by open().
    static void Show() {}
    void UpdateRewards();
    void OnClickGetReward();
    void OnClickBuyVIP();
    void OnClose() override;

    void refresh() override;
    static void describe(Description<SevenDayLoginPanel>& d);

private:
    void showDay(int place, Node& slot);

    Ref<Node> days, _7DayWeapon, BtnBuyVIP, HandGuide;
    Ref<Button> BtnGetReward;
    bool isVipDouble = false;
};
