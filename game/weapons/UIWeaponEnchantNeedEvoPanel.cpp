/*
 * Shows the current weapon, its successor and the evolution price, all read from the open
 * WeaponPropertyPanel, and hands the purchase back to that panel.
 */
#include "game/weapons/UIWeaponEnchantNeedEvoPanel.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/shop/PriceWords.h"
#include "game/weapons/WeaponIntent.h"
#include "game/weapons/WeaponPropertyPanel.h"

static constexpr int DEPTH = 1500;

// Opens at 1500 or higher: if onTop(0) gives 1600, that wins.
void UIWeaponEnchantNeedEvoPanel::Show() { open(max(DEPTH, Depth::onTop(0))); }

// Refresh() uses the panel's instance unchecked, so this guard has to stay in front of it.
void UIWeaponEnchantNeedEvoPanel::refresh() {
    if (WeaponPropertyPanel::isOpen())
        Refresh();
}
void UIWeaponEnchantNeedEvoPanel::Refresh() {
    const WeaponId weapon = WeaponPropertyPanel::instance->mCurWeapInfo;
    payLabel->setText(currencyWords(PayManager::getConfig(WeaponUpgradeController::priceOf({.oneKey = true}, weapon))) + "一键进化");
    spWeapon->setPicture(ItemManager::instance->GetItem(weapon.value).spriteName);
    // The last weapon of a chain has no successor and gets an empty picture name.
    spNextWeapon->setPicture(nextOf(weapon) ? ItemManager::instance->GetItem(nextOf(weapon).value).spriteName : "");
}

void UIWeaponEnchantNeedEvoPanel::OnEvoClick() {
    OnCloseClick();
    if (WeaponPropertyPanel::isOpen())
        WeaponPropertyPanel::instance->OnClickOneKeyUpgrade();
}

void UIWeaponEnchantNeedEvoPanel::describe(Description<UIWeaponEnchantNeedEvoPanel>& d) {
    CHILDREN(d, payLabel, spWeapon, spNextWeapon);
    MESSAGES(d, OnEvoClick, OnCloseClick);
}
