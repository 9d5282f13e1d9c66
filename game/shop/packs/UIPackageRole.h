#pragma once
#include "game/shop/packs/UIPackageBase.h"

// Sells all heroes at once.
class UIPackageRole : public GameScreen<UIPackageRole, UIPackageBase> {
public:
    static constexpr const char* Name = "UIPackageRole";

    static void Show();
    bool isGet() const override;
    static void describe(Description<UIPackageRole>& d);

private:
    void grantGoods() override;
};
