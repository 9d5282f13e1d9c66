#pragma once
#include "game/core/Ids.h"
#include "game/core/PayLogInfo.h"
class Label;
class Node;

// What the pet screens ask of the other screens. They reach it as PetManager::mInf, once it is
// registered there. The base class answers as if there were no other screens.
class PetInf {
public:
    PetInf() = default;
    virtual ~PetInf() = default;

    // Sounds
    virtual void PlayDownloadRole() {}
    virtual void PlayDownloadPet() {}
    virtual void PlaySelectPet(PetId) {}  // its voice
    virtual void PlayUpgradePet() {}
    virtual void PlaySkill(int /*skillId*/) {}  // a PetSkill::m_Id
    virtual void PlayTenChouStart() {}          // the draw of a pack begins
    virtual void PlayDanChouEnd() {}            // a single thing is shown
    virtual void PlayHeTi() {}
    virtual void PlayCheapBuyBtn() {}

    // The warrior pack, whose discount the buttons offer
    virtual bool CanBuyWarriorGift() { return false; }
    virtual void MarkBuyWarriorGift() {}
    virtual bool isCheapBuyShow() { return false; }  // the pet screen shows its discount

    virtual void OpenShop() {}

    // Heroes and their weapons
    virtual WeaponId getWeaponId(HeroId) { return {}; }   // the one the hero carries
    virtual int getWeaponIndex(HeroId) { return 0; }      // as RoleConfig::getRoleWeaponIndex; no hero: the one chosen in the menus
    virtual void CheckWeaponDownLoad(WeaponId) {}         // offers the download of a model that isn't there
    virtual void showWeapon(HeroId, Node& /*parent*/) {}  // puts his weapon's model there, in place of what there was
    virtual void refreshWeaponPage() {}                   // back to the weapon screen
    virtual void PetActivity() {}                         // the hero screen shows the pet that was taken along
    virtual void BuyAllPet(PayPos) {}                     // sells the pack of all pets
    virtual bool isWeaponMax() { return false; }          // the chosen hero's weapon is the last of its chain
    virtual void UpdateBeforeWeapon(HeroId) {}            // he has all weapons before his best one, at their highest levels

    virtual void TryShowPaymentNote(Label& /*note*/, float /*price*/) {}  // 0 hides it
    virtual void OpenChannelActivitySuperEgg() {}
    virtual void ChannelActivityShiLianChouRetry() {}
    virtual bool NeedChangeSummonToUnLock() { return false; }  // buttons say unlock in place of summon
    virtual void ShowLuckyComeAni() {}
    virtual bool isYunYingShang() { return false; }  // an edition of a phone carrier
    virtual void RefreshRoleUIPetModel() {}          // as PetActivity
    virtual void PVEPetDownloadResult() {}           // a pet's model has come: the battle lobby waited for it
};
