#pragma once
#include "engine/scene/Component.h"
class Label;

// Where the server may put the one discount of a session, in its parameter "ShowCheapPos".
struct CheapPos {
    static constexpr int SuperWake = 1;
    static constexpr int SecondHero = 2, FifthHero = 5;  // the third and fourth have the numbers between
    static constexpr int FirstPet = 6, FifthPet = 10;
    static constexpr int GoldVip = 10;  // the fifth pet has the same number, so the server offers both
    static constexpr int SuperEgg = 11, NormalEgg = 12;
    static constexpr int WeaponOneKey = 13, WeaponUnlock = 14;
};

// A discount button with its two-minute countdown, in place of a screen's normal button (screens/kit/cheap_buy). It names the
// price of the warrior gift, which the screen charges.
//
//     <use template="screens/kit/cheap_buy" name="CheapBuy_UnLock"> <set OldBtnObj="/window/unlock"/>
//       <set path="cheapBuyObj/btnCheap" click="Screen.OnClickUnlock"/> </use>
//
//     if (CheapBuy::isDue(CheapPos::NormalEgg)) discount->offer();       // when the page is filled
//     if (discount->inForce()) { CheapBuy::take(); grant(); }            // when the button is tapped
//
// It is withdrawn when its screen is hidden. The countdown goes on from where it was when it is offered again.
// The component owns the switch of `OldBtnObj`, so a screen that hides that button hides a node above or below it.
class CheapBuy : public Component {
public:
    // The server names this position, the session's countdown hasn't run out, and its price can be paid.
    static bool isDue(int position);
    // Puts it in force: at once, or when the lucky animation ends if the player hasn't seen that yet.
    void offer();
    void withdraw();
    // Offers it if the page fits, it is due there and the warrior pack, as which it counts, can still be bought. Else withdraws it.
    void offerAt(int position, bool pageFits);
    bool isOffered() const { return offered; }
    bool inForce() const;
    // The player took it. It counts as the warrior pack, so no other discount follows.
    static void take();
    void RefreshRemainTime();  // and the price, which a newer table may change
    void CheapBuyAniEnd();     // the button has popped in: it shakes and chimes

    Ref<Node> OldBtnObj;  // may be null

    void disabled() override { withdraw(); }
    void interfaceStep(float dt) override;
    static void describe(Description<CheapBuy>& d);

private:
    void showButton(bool shown);

    Ref<Node> cheapBuyObj;
    Ref<Label> timeLeftLabel;
    float remainTime = 120;  // seconds
    bool offered = false;
    bool isNews = false;  // the player is told about it while he is on the page
};
