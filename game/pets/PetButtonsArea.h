#pragma once
#include "engine/scene/Component.h"
#include "game/pets/rules/PetEnums.h"
class Button;
class PayButton;
class Skeleton2D;
struct Pet;

// The buttons at the bottom of the pet screen, with the price of what they do: call, equip, upgrade, evolve.
class PetButtonsArea : public Component {
public:
    // Returns whether the price on show is one in money.
    bool RefreshPayInfo(const Pet& pet, PetUpgradeStep step, bool preview);
    void showEquipped(bool equipped);
    void ShowSnow();  // flakes drift over each button the first time it is seen
    void ClearSnowTag();
    static std::string unlockWord(const char* summonWord);
    static void describe(Description<PetButtonsArea>& d);

private:
    Ref<Button> btnEquipe;
    Ref<PayButton> rlUpgradePay, rlQuickPay, rlCallPay;
    Ref<Skeleton2D> SpineSnowUnlock, SpineSnowToEquip, SpineSnowUpgrade;
    bool bHasShowedSpineSnowUnlock = false, bHasShowedSpineSnowToEquip = false, bHasShowedSpineSnowUpgrade = false;
};
