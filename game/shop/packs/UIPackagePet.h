#pragma once
#include "game/shop/packs/UIPackageBase.h"

// Sells all pets at once.
class UIPackagePet : public GameScreen<UIPackagePet, UIPackageBase> {
public:
    static constexpr const char* Name = "UIPackagePet";

    static void Show();
    bool isGet() const override;
    static void describe(Description<UIPackagePet>& d);

private:
    void grantGoods() override;
};
