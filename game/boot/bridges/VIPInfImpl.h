#pragma once
#include "game/pets/rules/PetInf.h"
#include "game/vip/rules/VIPInf.h"

// The VIP screens ask for some of what the pet screens ask for, and get the same.
class VIPInfImpl : public VIPInf {
public:
    explicit VIPInfImpl(PetInf& screens) : screens(screens) {}
    bool CanBuyWarriorGift() override { return screens.CanBuyWarriorGift(); }
    void MarkBuyWarriorGift() override { screens.MarkBuyWarriorGift(); }
    void TryShowPaymentNote(Label& note, float price) override { screens.TryShowPaymentNote(note, price); }
    void ShowLuckyComeAni() override { screens.ShowLuckyComeAni(); }
    void PlayCheapBuyBtn() override { screens.PlayCheapBuyBtn(); }
    bool isYunYingShang() override { return screens.isYunYingShang(); }

private:
    PetInf& screens;
};
