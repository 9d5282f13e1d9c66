#pragma once
#include "game/activities/rules/ChannelActivityConfig.h"
#include "game/ui/GameScreen.h"

class ClipPlayer;
class Label;
class LuckyItem;
class Sprite;
class Tween;
struct NewDayEvent;

enum class LuckyWheelState { Wheelstart, GettingWheelResult, Wheeling };

// The channel's wheel. The service draws the result; the marker then runs four turns and on to that slot. Below the
// wheel, offers and packs bring more spins; they are in LuckyOffers.cpp.
class UIChannelActivityLuckyPanel : public GameScreen<UIChannelActivityLuckyPanel> {
public:
    static constexpr const char* Name = "UIChannelActivityLuckyPanel";

    static void Show();
    void RefreshPage();
    void FillLuckyItems();
    void OnClickStartLucky();
    void OnGetResult(const std::string& result);
    void DoGetItemOK(bool isInGame);
    void OnClickShowRules();
    void OnClose() override;  // only between spins

    // The offers
    void RefreshMissions();
    static bool CanBuy(const ChargeMissionConfig& offer);
    static int GetItemIdInChargeData(const std::string& chargeData);  // −1: it cannot be read
    void OnMission1Click() { takeOffer(0); }
    void OnMission2Click() { takeOffer(1); }
    void OnMission3Click() { takeOffer(2); }
    void OnBuyMission1Result(bool success) { onOfferAnswer(0, success); }
    void OnBuyMission2Result(bool success) { onOfferAnswer(1, success); }
    void OnBuyMission3Result(bool success) { onOfferAnswer(2, success); }

    // The carousel of packs
    void TryToShowLiBao();
    void DoLiBaoTurnLeft() { turnCards(1); }
    void DoLiBaoTurnRight() { turnCards(-1); }
    void OnClickBuyAllPets();
    void OnClickBuyAllRole();
    void OnClickBuyVip();

    void setUp() override;
    void refresh() override;
    void frameStep(float dt) override;
    static void describe(Description<UIChannelActivityLuckyPanel>& d);

private:
    LuckyItem& luckyItem(int slot) const;
    void giveUp(const char* tip);
    void onNoAnswer();
    void onNewDay(NewDayEvent&);
    void askForList();
    void onNewList(const std::string& list);
    void comeToRest();
    Routine DoStartWheel(int targetIndex, int pending);
    Routine flyToMiddle(LuckyItem& from, LuckyWheelConfig prize);

    void takeOffer(int row);
    void takeAnyOffer();
    void onOfferAnswer(int row, bool success);
    void turnCards(int way);
    void onPackBought(int chargeId);
    void onVipBought(bool sold, int, int);

    Ref<Node> luckyItems, connecting, Spfinger, LuckyMissionList, LiBaoList;
    Ref<LuckyItem> flying;
    Ref<Label> TimeLabel, TitleLabel, ActivityLabel, VIPName;
    Ref<Sprite> VIPSprite;
    Ref<Tween> MainObjects;
    float Wheelspeed = 0.3f, WheelAccSpeed = 0.015f, WheelMaxSpeed = 0.1f;  // seconds between two steps: at first, its change, the least
    float LiBaoStopTime = 8;                                                // seconds between two turns of the carousel

    LuckyWheelState curState = LuckyWheelState::Wheelstart;
    bool listIsDue = false;                  // the new day's, as soon as the wheel is at rest
    std::vector<Ref<ClipPlayer>> LiBaoDict;  // the cards on offer
    int LiBaoIt = 0;
    float TimeCount = 0;  // since the carousel turned
};
