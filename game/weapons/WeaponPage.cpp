/*
 * Turns a State into pictures, texts, prices and visible parts. show() stores the state first, and
 * the helpers then read it, so they can't run ahead of it; showPrices() repeats just the price
 * part from the stored state. In a preview most of the content comes from the successor, while the
 * one-key price stays that of the current weapon. When state.enchanting is set, the cards and the
 * note are left to EnchantPage, which fills them through showCards and setNote.
 */
#include "game/weapons/WeaponPage.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/shop/PriceFace.h"
#include "game/shop/PriceWords.h"
#include "game/ui/kit/GrowthColumns.h"
#include "game/ui/kit/PipRow.h"
#include "game/weapons/WeaponIntent.h"
#include "game/weapons/WeaponPropertyPanel.h"
#include "game/weapons/WeaponView.h"
#include "game/weapons/rules/SkillConfig.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "game/weapons/rules/WeaponEnchantManager.h"

using enum WeaponUpgradeStep;
using Part = WeaponPanelPosion;
using Rule = WeaponUpgradeController;
static constexpr Vec3 BESIDE_ENCHANT{140, 0, 0};  // the main button makes room for the way to the enchant page
static constexpr float SCALE_BESIDE_ENCHANT = 0.8f;
static constexpr Vec3 NOTE{0, 184, 0}, LARGE_NOTE{0, 250, 0};
static constexpr float NOTE_HEIGHT = 84, LARGE_NOTE_HEIGHT = 184, NOTE_MARGIN = 16;
static constexpr float VALUES_HEIGHT = 44;  // of the line below a weapon's story
static constexpr float NOTE_LETTERS = 28, LARGE_NOTE_LETTERS = 34;
static constexpr float JOLT = 1.15f, SETTLES = 0.35f;

static void showPart(Part part, bool shown) { WeaponPropertyPanel::instance->SetPositionVisiable(part, shown); }
static void setText(Node& group, const char* path, std::string_view text) { group.child(path)->component<Label>()->setText(text); }
static void setPicture(Node& group, const char* path, std::string_view picture) { group.child(path)->component<Sprite>()->setPicture(picture); }
// Shared by the one-key button and the preview's main button, so both name the same price.
static std::string oneKeyWords(WeaponId weapon) { return currencyWords(PayManager::getConfig(Rule::priceOf({.oneKey = true}, weapon))); }

WeaponId WeaponPage::subject() const { return state.step == Step_PreView_NextWeapon ? nextOf(state.weapon) : state.weapon; }

// A preview needs a weapon with a successor, since the rows of subject() are dereferenced
// unchecked further down.
void WeaponPage::show(const State& next) {
    const bool preview = next.step == Step_PreView_NextWeapon;
    // Has to run before state is replaced and before the stars are set, as it compares with the
    // old weapon and reads the old stars.
    levelBefore = next.weapon == state.weapon ? spLevels->value() : 0;
    state = next;
    const WeaponId subject = this->subject();
    // In a preview the parts follow the successor's own step, while the buttons' words still
    // follow state.step.
    const WeaponUpgradeStep items = preview ? state.secondStep : state.step;

    showParts(items);
    showPrices();
    // The cards need a pair. In a chain A, B, C, a preview of B shows B and C; a preview of C,
    // which has no successor, falls back to the current B and shows B and C too.
    setLevelProperty(nextOf(subject) ? subject : state.weapon);
    setLevelInfo(subject);
    RefreshSkillInfo();
    // A preview shows 1 star without asking for a level. The flag is true just when the same
    // weapon already showed stars, so a change of weapon passes false.
    spLevels->setValue(preview ? 1 : ItemManager::instance->level(subject.value), !preview && levelBefore > 0);
    // A weapon that is ready to evolve gives its stand to its successor, except under the enchant
    // page, which needs the current weapon's model.
    ShowWeapon(state.step == Step_Evolu && !state.enchanting ? nextOf(subject) : subject, true);
    if (const Row<WeaponEnchantConfig> config = WeaponEnchantManager::instance->getConfig(state.weapon))
        FragmentImg->setPicture(ItemManager::instance->GetItem(config->costFragmentId).spriteName);
}

void WeaponPage::showParts(WeaponUpgradeStep items) {
    const bool preview = state.step == Step_PreView_NextWeapon, plain = !state.enchanting;
    // These two steps show the story; the others show the value columns. The conditions for
    // UpgradeInfo and Descript below are exact opposites, so one of the two is always visible.
    const bool described = items == Step_None || items == Step_Evolu;
    const bool besideEnchant = !described && !preview && WeaponEnchantManager::instance->getConfig(state.weapon);
    // Under the enchant page the cards are left alone, because EnchantPage::RefreshEnchantTopInfo
    // sets them by its own step.
    if (plain)
        showCards(preview || nextOf(state.weapon));
    showPart(Part::Button, plain);
    showPart(Part::UpgradeInfo, plain && !described);
    showPart(Part::Descript, !plain || described);
    showPart(Part::WeaponButton, plain);
    showPart(Part::GoToEnchantButton, plain && besideEnchant);
    advanceButton->setActive(plain && !preview && state.step != Step_None);
    btnPreWeapon->setActive(preview);
    // Not in a preview, where the main button itself offers the one-key evolution.
    btnOneKeyUpgrade->node().setActive(items == Step_Upgrade_DisplayModel && !preview);
    // Place and scale are written in both cases, so nothing remains from the weapon shown before.
    btnUpgrade->setLocalPosition(besideEnchant ? BESIDE_ENCHANT : Vec3{});
    btnUpgrade->setLocalScale(besideEnchant ? SCALE_BESIDE_ENCHANT : 1);
}

void WeaponPage::showCards(bool shown) {
    for (const Part part : {Part::Weapon1, Part::Weapon2, Part::Arrow})
        showPart(part, shown);
}

// --- The buttons ---

void WeaponPage::showPrices() {
    setWeaponInfo(subject());
    setOneKey();
}

void WeaponPage::setWeaponInfo(WeaponId weapon) {
    levelSprite->setPicture(WeaponConfig::getWeaponVO(weapon)->levelSpriteName);
    levelSprite->node().setActive(state.step == Step_Max || state.step == Step_PreView_NextWeapon);
    switch (state.step) {
    // The price stands in the words, so no pay id is passed. It is priced on state.weapon, because
    // the successor comes from evolving that one.
    case Step_PreView_NextWeapon: return setButton(oneKeyWords(state.weapon) + "一键进化", 0);
    case Step_Max: return setButton("已满级", 0, false);
    case Step_None: return setButton(saysBuy() ? "购买" : "解锁", Rule::priceOf({.unlock = true}, weapon));
    case Step_Evolu: return setButton("进 化", Rule::priceOf({.evolution = true}, weapon));
    default: return setButton("强 化", Rule::priceOf({}, weapon));
    }
}

void WeaponPage::setButton(std::string_view words, int priceId, bool enabled) {
    const Row<PayConfigItem> row = PayManager::getConfig(priceId);
    price->show(row, words);
    for (const Ref<PriceTag>& tag : {videoPrice, iosVideoPrice})  // the video doesn't pay for the weapon
        tag->show(state.step == Step_None ? row : nullptr);
    objBtnUpgrade->setEnabled(enabled);
}

void WeaponPage::setOneKey() {
    const std::string cost = oneKeyWords(state.weapon);
    // An index below 1, which includes the role's first weapon at 0, gets the other picture.
    btnOneKeyUpgrade->setPicture(WeaponConfig::getWeaponIndexForRole(state.weapon) < 1 ? "qh_button" : "button_red");
    labOneKey->setText(cost + "一键进化");
}

// --- Cards, values and skills ---

static void fillCard(Node& card, const WeaponProperty& weapon) {
    setPicture(card, "spLogo", weapon.spriteName);
    setPicture(card, "weaponLevel", weapon.levelSpriteName);
    setText(card, "labName", weapon.weaponName);
}

void WeaponPage::setLevelProperty(WeaponId weapon) {
    // Without a successor the old card contents stay; for such a weapon showParts hides the cards
    // outside a preview.
    if (!nextOf(weapon))
        return;
    fillCard(*mWeapon1, *WeaponConfig::getWeaponVO(weapon));
    fillCard(*mWeapon2, *WeaponConfig::getWeaponVO(nextOf(weapon)));
}

static void fillValues(Node& column, const WeaponProperty& weapon, const WeaponLevelProperty& level) {
    column.child("stars")->component<PipRow>()->setValue(level.level);
    setText(column, "labText1", weapon.showText1);
    setText(column, "labTime", level.PropertyText1);
    setText(column, "labText2", weapon.showText2);
    setText(column, "labPower", level.PropertyText2);
}

void WeaponPage::setLevelInfo(WeaponId id) {
    const WeaponProperty& weapon = *WeaponConfig::getWeaponVO(id);
    const Row<WeaponLevelProperty> before = WeaponConfig::getWeaponLevelInfo(id), after = WeaponConfig::getWeaponLevelInfo(id, weapon.GetLevel() + 1);
    // Without a row for the current level the counter, bar and columns keep their contents.
    if (!before)
        return;
    // At the top the counter borrows the row one level below: with maxLevel 5 that is row 4, and
    // if it asks for 10 clicks the label reads "10/10" and the bar is full. Below the top, 3
    // clicks of 10 give "3/10" and 0.3.
    const Row<WeaponLevelProperty> last = WeaponConfig::getWeaponLevelInfo(id, weapon.maxLevel - 1);
    const WeaponLevelProperty& counted = state.step == Step_Max && last ? *last : *before;
    const int clicks = state.step == Step_Max ? counted.upgradeTimes : counted.alreadyUpgradeTimes;
    labProress->setText(textOf("{}/{}", clicks, counted.upgradeTimes));
    // The divisor is at least 1, so a row with 0 upgradeTimes gives an empty bar instead of a
    // division by zero.
    progress->setValue(float(clicks) / float(max(counted.upgradeTimes, 1)));
    fillValues(*upgradeInfo->child("rlBefore"), weapon, *before);
    // With no next level both columns show the same values.
    fillValues(*upgradeInfo->child("rlAfter"), weapon, after ? *after : *before);
    growth->showFullGrown(state.step == Step_Max);
}

void WeaponPage::RefreshSkillInfo() {
    int index = 0;
    for (Node& button : skills->children()) {
        // index advances for hidden buttons too, so a button's position always matches the
        // weapon's index for this hero. A missing weapon or skill hides the button.
        const Row<WeaponProperty> weapon = WeaponConfig::getWeaponVO(RoleConfig::getRoleWeaponIdByIndex(state.hero, index++));
        const Row<SkillProperty> skill = weapon ? SkillConfig::current().getSkill(weapon->skillId) : nullptr;
        button.setActive(bool(skill));
        if (!skill)
            continue;
        setPicture(button, "spLogo", skill->spriteName);
        setText(button, "labName", skill->skillName);
        button.child("lock")->setActive(!weapon->Have());
    }
}

// --- The model ---

void WeaponPage::describeWeapon(const WeaponProperty& weapon) {
    setNote(LevelResult::withPromise(weapon.weaponShortDesc, weapon.weaponId));
    const Row<WeaponLevelProperty> level = WeaponConfig::getWeaponLevelInfo(WeaponId(weapon.weaponId));
    // Without a level row the line is emptied, so the values of another weapon can't stay.
    labValues->setText(level ? textOf("{} {}　{} {}", weapon.showText2, level->PropertyText2, weapon.showText1, level->PropertyText1) : "");
}

void WeaponPage::ShowWeapon(WeaponId id, bool show) {
    const Row<WeaponProperty> weapon = WeaponConfig::getWeaponVO(id);
    // Hides just the model; name and note keep their last texts.
    if (!show || !weapon)
        return view->hide();
    // The enchant page puts the stage's description into the same note, so the story mustn't
    // overwrite it.
    if (!state.enchanting)
        describeWeapon(*weapon);
    // The story fills the place of the two columns, which only a weapon has that is owned and below its top.
    const float values = state.enchanting ? 0 : VALUES_HEIGHT;
    labValues->node().setActive(!state.enchanting);
    note->node().setLocalPosition(state.enchanting ? NOTE : LARGE_NOTE);
    note->size.y = state.enchanting ? NOTE_HEIGHT : LARGE_NOTE_HEIGHT;
    labNote->node().setLocalPosition({0, values / 2, 0});
    // The story gets what the margin and the value line leave: 184 - 16 - 44 = 124, shifted by 22
    // to clear that line. While enchanting it is 84 - 16 - 0 = 68, without a shift.
    labNote->size.y = note->size.y - NOTE_MARGIN - values;
    labNote->letterSize = state.enchanting ? NOTE_LETTERS : LARGE_NOTE_LETTERS;
    labName->setText(weapon->weaponName);
    // Shown before hasModel() is asked, so the download button goes by this weapon and not the
    // previous one.
    view->show(id);
    btnDownloadModel->setActive(!view->hasModel());
}

void WeaponPage::setNote(std::string_view text) { labNote->setText(text); }
bool WeaponPage::hasModel() const { return view->hasModel(); }
void WeaponPage::destroyModels() { view->clear(); }

// The scale is set, not multiplied, so repeated calls start again from 1.15 and settle at 1
// without growing.
void WeaponPage::celebrate() {
    jolt->setLocalScale(JOLT);
    ScaleTween::begin(*jolt, {1, 1, 1}, SETTLES, Ease::OutBack);
}

// All Ref members are listed as children. btnUpgrade is the node that is moved and scaled,
// objBtnUpgrade the button that is enabled.
void WeaponPage::describe(Description<WeaponPage>& d) {
    CHILDREN(d, growth, note, view, jolt, mWeapon1, mWeapon2, advanceButton, btnPreWeapon, btnUpgrade, upgradeInfo, skills, btnDownloadModel,
             labValues, objBtnUpgrade, btnOneKeyUpgrade, labName, labNote, labOneKey, labProress, price, videoPrice, iosVideoPrice, spLevels,
             progress, levelSprite, FragmentImg);
}
