#pragma once
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"

// Offers the packs of all heroes, of all pets and of the mech on one screen; the first two only while something is missing.
class RoleGiftUI : public GameScreen<RoleGiftUI> {
public:
    static constexpr const char* Name = "RoleGifUI";

    // On closing it shows the panel `fromName` again, if there is one, and calls `onBack`.
    static void Show(const std::string& fromName, const CallBack_Void& onBack);
    void Buy();
    void BuyPets();
    void BuyMech();
    void OnClose() override;

    void enabled() override;
    void refresh() override;
    static void describe(Description<RoleGiftUI>& d);

private:
    void showOffer(Node& button, int priceId, bool shown, bool alone, bool pointed);

    std::string fromPanelName;
    CallBack_Void onBackEvt;
    Ref<Node> specialPrice, heroPack, petPack, mechPack;
    bool prefersHeroes = false;  // when the finger could point at either pack
};
