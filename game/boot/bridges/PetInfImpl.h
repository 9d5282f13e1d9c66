#pragma once
#include "game/pets/rules/PetInf.h"

// Does for the pet screens what they ask of sounds, weapons, offers and other screens. It registers itself for as
// long as it exists. Requests to a screen that isn't open are ignored.
class PetInfImpl : public PetInf {
public:
    PetInfImpl();
    ~PetInfImpl() override;

    void PlayDownloadRole() override;
    void PlayDownloadPet() override;
    void PlaySelectPet(PetId pet) override;
    void PlayUpgradePet() override;
    void PlaySkill(int skillId) override;
    void PlayTenChouStart() override;
    void PlayDanChouEnd() override;
    void PlayHeTi() override;
    void PlayCheapBuyBtn() override;

    WeaponId getWeaponId(HeroId hero) override;
    int getWeaponIndex(HeroId hero) override;
    bool isWeaponMax() override;
    void CheckWeaponDownLoad(WeaponId weapon) override;
    void showWeapon(HeroId hero, Node& parent) override;
    void UpdateBeforeWeapon(HeroId hero) override;

    bool CanBuyWarriorGift() override;
    void MarkBuyWarriorGift() override;
    void BuyAllPet(PayPos pos) override;
    void TryShowPaymentNote(Label& note, float price) override;
    bool NeedChangeSummonToUnLock() override;
    bool isYunYingShang() override;
    bool isCheapBuyShow() override;

    void OpenShop() override;
    void ShowLuckyComeAni() override;
    void refreshWeaponPage() override;
    void PetActivity() override;
    void RefreshRoleUIPetModel() override { PetActivity(); }
    void OpenChannelActivitySuperEgg() override;
    void ChannelActivityShiLianChouRetry() override;
    void PVEPetDownloadResult() override;
};
