#pragma once
#include "game/shop/packs/UIPackageBase.h"

// Sells all pets at once, with their skills.
class PetDoubleGiftUI : public GameScreen<PetDoubleGiftUI, UIPackageBase> {
public:
    static constexpr const char* Name = "PetDoubleGiftUI";

    static void Show();
    bool isGet() const override;
    void OnContinueClick() { hide(); }
    static void describe(Description<PetDoubleGiftUI>& d);

private:
    void grantGoods() override;
};
