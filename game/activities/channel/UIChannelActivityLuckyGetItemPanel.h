#pragma once
#include "game/ui/GameScreen.h"

class Label;
class LuckyItem;
struct LuckyWheelConfig;

// Shows what the channel's wheel has brought. Closing it frees the wheel for the next spin.
class UIChannelActivityLuckyGetItemPanel : public GameScreen<UIChannelActivityLuckyGetItemPanel> {
public:
    static constexpr const char* Name = "UIChannelActivityLuckyGetItemPanel";

    static void Show(const LuckyWheelConfig& luckyWheelConfig);
    void RefreshPage(const LuckyWheelConfig& luckyWheelConfig);
    void OnOKClick() { OnClose(); }
    void OnClose() override;
    static void describe(Description<UIChannelActivityLuckyGetItemPanel>& d);

private:
    Ref<LuckyItem> item;
    Ref<Label> ItemName;
    bool isInGame = true;
};
