#pragma once
#include "game/core/Callback.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/events/rules/NewYearPurchaseMessage.h"
#include "game/ui/GameScreen.h"

class Label;
class PriceTag;
class Sprite;
enum class EQuenthHelpType;

// Offers one strengthening during the fight with the holiday boss. The callback runs once, when it closes.
// An offer that is not granted leaves it open.
class NewYearActivityHelpPanel : public GameScreen<NewYearActivityHelpPanel> {
public:
    static constexpr const char* Name = "NewYearActivityHelpPanel";
    static void Show(EQuenthHelpType kind, CallBack_Void callback);
    void OnClickAcceptHelp();
    void OnClose() override;
    void refresh() override;  // the price
    static void describe(Description<NewYearActivityHelpPanel>& d);

private:
    void fill();
    void afterHelp();
    void onAnswer(bool granted);

    Ref<Label> labTitle, labBtnTxt, labDescTxt, labDescTxt2;
    Ref<Sprite> spRoleImg, spOffer;
    Ref<PriceTag> price;
    // For a player who has nothing left to strengthen. A layout that fills it with goods also names them.
    NewYearPurchaseMessage PackMsg{.firecrackName = "水晶石"};
    EQuenthHelpType eHelpType{};
    CallBack_Void callFunc;
};
