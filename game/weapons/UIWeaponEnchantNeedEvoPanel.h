#pragma once
#include "game/ui/GameScreen.h"
class Label;
class Sprite;

// Tells that the weapon on the weapon screen must evolve before another stage can be enchanted, and offers that.
class UIWeaponEnchantNeedEvoPanel : public GameScreen<UIWeaponEnchantNeedEvoPanel> {
public:
    static constexpr const char* Name = "UIWeaponEnchantNeedEvoPanel";

    static void Show();
    void Refresh();
    void OnEvoClick();
    void OnCloseClick() { close(); }
    void refresh() override;
    static void describe(Description<UIWeaponEnchantNeedEvoPanel>& d);

private:
    Ref<Label> payLabel;
    Ref<Sprite> spWeapon, spNextWeapon;
};
