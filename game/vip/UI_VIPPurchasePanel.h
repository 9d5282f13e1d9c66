#pragma once
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"
class Button;
class Label;
class Sprite;

// A small dialog that sells the next VIP level and nothing else.
class UI_VIPPurchasePanel : public GameScreen<UI_VIPPurchasePanel> {
public:
    static constexpr const char* Name = "VIPPurchasePanel";
    CallBack_Void callBack;  // called after the level was bought

    void OnClickBuyVIP();
    void OnClose() override { hide(); }

    void refresh() override;
    static void describe(Description<UI_VIPPurchasePanel>& d);

private:
    void onLevelBought(bool, int, int);
    Ref<Sprite> spVIPIcon;
    Ref<Label> lblOffer;
    Ref<Button> btnBuy;
};
