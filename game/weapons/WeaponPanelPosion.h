#pragma once

// The parts of the weapon screen that its two pages bring in and out.
enum class WeaponPanelPosion {
    Weapon1,  // the cards of the weapon and its successor
    Weapon2,
    Button,  // the main button
    Descript,
    UpgradeInfo,
    Arrow,         // between the cards, with the one-key button
    WeaponButton,  // the skill buttons
    LEVEL,         // the name plate
    GoToEnchantButton,
    PlatForm,  // this and the following belong to the enchant page
    EnchantLevelValues,
    CurEnchant,
    NextEnchant,
    TopEnchantButton
};
