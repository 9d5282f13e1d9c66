#pragma once
#include "engine/base/Current.h"
class Label;

// What the VIP screens ask of the other screens. They reach it as VipManager::mInf. The one made last
// answers; by itself it answers as if there were no other screens.
class VIPInf : public Current<VIPInf> {
public:
    VIPInf() = default;
    virtual ~VIPInf() = default;
    virtual bool CanBuyWarriorGift() { return false; }
    virtual void MarkBuyWarriorGift() {}
    virtual void TryShowPaymentNote(Label& /*note*/, float /*price*/) {}  // 0 hides it
    virtual void ShowLuckyComeAni() {}
    virtual void PlayCheapBuyBtn() {}
    virtual bool isYunYingShang() { return false; }  // an edition of a phone carrier
};
