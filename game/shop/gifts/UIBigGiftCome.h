#pragma once
#include "game/ui/GameScreen.h"

enum class BigGiftComeFrom { FirstGuide, AfterLevel };

// A gift box that flies in and waits for a tap. It holds the starter gift or, after a won level, the offer of the warrior gift.
// After a level the back key skips the offer, and the result follows.
class UIBigGiftCome : public GameScreen<UIBigGiftCome> {
public:
    static constexpr const char* Name = "UIBigGiftCome";

    static void Show(BigGiftComeFrom From) { open()->RefreshPage(From); }
    static bool welcome();  // brings the starter gift; false once it was taken
    void RefreshPage(BigGiftComeFrom From);
    void OnGiftBoxClick();
    void OnTweenFinished();
    void OnClose() override;
    static void describe(Description<UIBigGiftCome>& d);

private:
    Ref<Node> spFingerBTC, spFingerLTC, btnBottomToCenter, btnLeftToCenter;
    BigGiftComeFrom comeFrom = BigGiftComeFrom::FirstGuide;
};
