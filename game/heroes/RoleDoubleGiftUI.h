#pragma once
#include "game/shop/packs/UIPackageBase.h"

// Sells all heroes at once. A player who goes on without them is shown the pack of all pets.
class RoleDoubleGiftUI : public GameScreen<RoleDoubleGiftUI, UIPackageBase> {
public:
    static constexpr const char* Name = "RoleDoubleGiftUI";

    static void Show();
    bool isGet() const override;
    void OnContinueClick();
    static void describe(Description<RoleDoubleGiftUI>& d);

private:
    void grantGoods() override;
};
