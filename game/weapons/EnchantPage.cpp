/*
 * Spends fragments or money on a weapon's enchantment and animates the gain. show() builds
 * curEnchantInfo from the weapon's config, and the refresh methods, the cost and the click
 * handlers read it, so it has to run before them. Both ways of paying for a stage end in
 * DoAddEnchantValue, which stores the value and leaves a Fill behind; animationStep then moves the
 * bar, shakes it if the stage is complete, and ends in finishFill, which redraws the page. While a
 * fill is set, both enchant buttons ignore clicks. Cards, note and main model are shared with
 * WeaponPage, and parts are switched through WeaponPropertyPanel.
 */
#include "game/weapons/EnchantPage.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/Shake.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/core/PayTools.h"
#include "game/core/RunChoice.h"
#include "game/core/Tips.h"
#include "game/facade/NimUIInterface.h"
#include "game/shop/PriceWords.h"
#include "game/sounds/UIMusicManager2.h"
#include "game/ui/kit/Effect.h"
#include "game/weapons/UIWeaponEnchantNeedEvoPanel.h"
#include "game/weapons/WeaponIntent.h"
#include "game/weapons/WeaponPage.h"
#include "game/weapons/WeaponPropertyPanel.h"
#include "game/weapons/WeaponView.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "game/weapons/rules/WeaponEnchantManager.h"
#include "game/weapons/rules/WeaponEnchanting.h"

using Part = WeaponPanelPosion;

static constexpr float LEAST_SHARE = 0.4f;                // of AddLevelValue
// The brake's limit must stay below the first speed: the bar then still moves at 10 - 7 = 3 times
// its way a second, and arrives.
static constexpr float FIRST_SPEED = 10, MOST_BRAKE = 7;  // times the way to go, a second
static constexpr float BRAKE_STEP = 0.01f;
static constexpr Vec3 SHAKE{0.02f, 0, 0};
static constexpr float SHAKE_TIME = 0.2f;
static constexpr Vec3 SUPER_BESIDE{140, -300, 0}, SUPER_ALONE{0, -300, 0};
static constexpr int LOG_SUPER_ENCHANT = 21;  // its kind in the spending log
static constexpr int UPGRADED_WEAPON = 2;     // for UI_Game_Interface::OnUpgrade
// A model's origin is its grip. These places bring the middle of its bounding box to the middle of a card.
static constexpr std::pair<const char*, Vec2> PREVIEW_PLACES[] = {
    {"weapon1_1", {0, 15}},  {"weapon1_2", {0, -2}}, {"weapon1_3", {0, -29}},    //
    {"weapon2_1", {0, 14}},  {"weapon2_2", {0, 7}},  {"weapon2_3", {0, -28}},    //
    {"weapon3_1", {0, 23}},  {"weapon3_2", {0, 18}}, {"weapon3_3", {0, -1}},     //
    {"weapon4_1", {0, 19}},  {"weapon4_2", {0, 10}}, {"weapon4_3", {-31, -15}},  //
    {"weapon5_1", {17, 56}}, {"weapon5_2", {0, 56}}, {"weapon5_3", {0, 56}},     //
    {"weapon6_1", {0, 52}},  {"weapon6_2", {0, 44}}, {"weapon6_3", {0, 36}},     //
};

// The clip is named by a member pointer, so callers needn't hold the manager; without an instance
// nothing plays.
static void play(SoundClip UIMusicManager2::* clip) {
    if (const Ref<UIMusicManager2> sounds = UIMusicManager2::instance)
        sounds->PlayEffect((*sounds).*clip);
}

static void showParts(std::initializer_list<Part> parts, bool shown) {
    for (const Part part : parts)
        WeaponPropertyPanel::instance->SetPositionVisiable(part, shown);
}

bool EnchantPage::exists(WeaponId weapon) { return bool(WeaponEnchantManager::instance->getConfig(weapon)); }

// exists(weapon) must hold, as the config is dereferenced unchecked. An old fill is dropped
// because its stage and target belong to what was shown before.
void EnchantPage::show(WeaponId weapon) {
    isShowEnchantPage = true;
    fill.reset();
    curEnchantInfo.emplace(*WeaponEnchantManager::instance->getConfig(weapon));
    showParts({Part::PlatForm, Part::EnchantLevelValues}, true);
    refresh();
}

// Leaves the page's own two weapon cards and their arrow as they are; WeaponPage::showParts sets
// them again when the page is shown without enchanting.
void EnchantPage::HideEnchantPage() {
    isShowEnchantPage = false;
    fill.reset();
    showParts({Part::PlatForm, Part::EnchantLevelValues, Part::CurEnchant, Part::NextEnchant, Part::TopEnchantButton}, false);
    btnEnchant->setActive(false);
    superEnchantBtn->node().setActive(false);
}

void EnchantPage::adviseDownload() const {
    if (!page->hasModel())
        Tips::show("下载模型可以更好的\n展示武器附魔特效");
}

void EnchantPage::destroyModels() {
    curEnchantModel->clear();
    nextEnchantModel->clear();
}

// --- What it shows ---

void EnchantPage::refresh() {
    RefreshEnchantValues();
    RefreshEnchantTopInfo();
    RefreshEnchantBottom();
    RefreshEnchantButton();
}

// The nodes count from 1, the code from 0: index 0 is the child "stage1".
Node& EnchantPage::stageOf(int index) const { return *LevelValuesObj->child(textOf("stage{}", index + 1)); }

void EnchantPage::showBar(int stage, float share, int value) {
    stageOf(stage).child("UnLock/valueprocess")->component<ProgressBar>()->setValue(share);
    stageOf(stage).child("UnLock/valueLabel")->component<Label>()->setText(textOf("{}", value));
}

void EnchantPage::RefreshEnchantValues() {
    const std::vector<int>& values = curEnchantInfo->EnchantLevelValues;
    for (int stage = 0; stage < WeaponEnchanting::STAGES; ++stage) {
        // The list has one value per open stage: with two entries, indices 0 and 1 show their bars
        // and later ones the lock.
        const bool open = stage < int(values.size());
        stageOf(stage).child("UnLock")->setActive(open);
        stageOf(stage).child("Lock")->setActive(!open);
        stageOf(stage).child("current")->setActive(stage == curEnchantInfo->curUnLockIndex && curEnchantInfo->curEnchantStep == EnchantStep::Normal);
        if (open)
            showBar(stage, float(values[std::size_t(stage)]) / float(WeaponEnchanting::maxOf(stage)), values[std::size_t(stage)]);
    }
}

Vec3 EnchantPage::GetWeaponEnchantPreViewPosition(std::string_view modelName) {
    for (const auto& [name, place] : PREVIEW_PLACES)
        if (modelName == name)
            return {place.x, place.y, 0};
    // A name outside the table gets the default Vec3, so a new model needs its own entry to be
    // centred.
    return {};
}

void EnchantPage::showPreview(WeaponView& card, WeaponId weapon) const {
    if (card.weapon() != weapon)
        card.clear();
    card.show(weapon);
    card.node().setLocalScale(enchantPreModelScale);
    // Cuts the folders off the prefab's path: "a/b/weapon1_1" becomes "weapon1_1". Without a
    // slash, rfind gives npos, and npos + 1 wraps to 0, which keeps the whole name.
    if (const Row<WeaponProperty> row = WeaponConfig::getWeaponVO(weapon))
        card.placeModel(GetWeaponEnchantPreViewPosition(std::string_view(row->prefabName).substr(row->prefabName.rfind('/') + 1)));
}

void EnchantPage::RefreshEnchantTopInfo() {
    const WeaponId weapon = curEnchantInfo->weaponId;
    const bool preview = curEnchantInfo->curEnchantStep == EnchantStep::Normal;
    // The upper half has three states: the two enchant previews in Normal, the evolution cards in
    // NeedEvo if there is a successor, and neither of them at Max.
    page->showCards(curEnchantInfo->curEnchantStep == EnchantStep::NeedEvo && nextOf(weapon));
    showParts({Part::CurEnchant, Part::NextEnchant, Part::TopEnchantButton}, preview);
    if (!preview)
        return;
    // Must come before the second card, whose choice of weapon asks this one whether it has a
    // model.
    showPreview(*curEnchantModel, weapon);
    // Icons can't show the light, so without a model the second card shows the next weapon.
    showPreview(*nextEnchantModel, curEnchantModel->hasModel() || !nextOf(weapon) ? weapon : nextOf(weapon));
    // The stage is counted on the current weapon even if the card shows its successor. With 1 as
    // the highest full stage, the card shows 2.
    nextEnchantModel->showEnchantment(WeaponEnchanting::highestFullStage(weapon) + 1);
}

void EnchantPage::RefreshEnchantBottom() {
    page->setNote(ItemManager::instance->GetItem(curEnchantInfo->EnchantIdList.at(std::size_t(curEnchantInfo->curUnLockIndex))).description);
}

// at() throws if the index has no open stage. RefreshEnchantButton calls this in every step, so
// curUnLockIndex has to stay inside the list even at Max.
int EnchantPage::GetCostFragmentNum() const {
    const int stage = curEnchantInfo->curUnLockIndex;
    return WeaponEnchanting::GetCostFragmentNum(stage, curEnchantInfo->EnchantLevelValues.at(std::size_t(stage)));
}

void EnchantPage::RefreshEnchantButton() {
    const Item& fragment = ItemManager::instance->GetItem(curEnchantInfo->costFragmentId);
    curNumLabel->setText(textOf("{}", fragment.Count()));
    needNumLabel->setText(textOf("{}", GetCostFragmentNum()));
    FragmentSprite->setPicture(fragment.spriteName);

    const EnchantStep step = curEnchantInfo->curEnchantStep;
    const int evolution = WeaponUpgradeController::priceOf({.oneKey = true}, curEnchantInfo->weaponId);
    // One button serves three steps: it sells a full stage, sells the evolution that NeedEvo asks
    // for, or says that the top is reached and is disabled below.
    const std::string words = step == EnchantStep::Normal    ? currencyWords(PayManager::getConfig(curEnchantInfo->SuperEnchantPayId)) + "超级附魔"
                              : step == EnchantStep::NeedEvo ? currencyWords(PayManager::getConfig(evolution)) + "一键进化"
                                                             : "附魔已满级";
    superLabel->setText(words);
    BtnLabel->setText(words);
    btnEnchant->setActive(step == EnchantStep::Normal);
    superEnchantBtn->node().setActive(true);
    // Without the plain enchant button at its side, the super button moves from x = 140 to the
    // middle.
    superEnchantBtn->node().setLocalPosition(step == EnchantStep::Normal ? SUPER_BESIDE : SUPER_ALONE);
    superEnchantBtn->setEnabled(step != EnchantStep::Max);
}

// --- The buttons ---

void EnchantPage::showPrices() {
    // The value is stored ahead of the bar, so a redraw now would show the next cost too early;
    // finishFill refreshes the button anyway.
    if (isShowEnchantPage && !fill)
        RefreshEnchantButton();
}
void EnchantPage::OnClickEnchant() {
    // The order matters: isShowEnchantPage is tested before curEnchantInfo is read, which is empty
    // until the first show(). Returning here also keeps a click during a fill from spending
    // fragments.
    if (fill || !isShowEnchantPage || curEnchantInfo->curEnchantStep != EnchantStep::Normal)
        return;
    if (!ItemManager::instance->UseItem(curEnchantInfo->costFragmentId, GetCostFragmentNum()))
        return Tips::show("材料不足，请到游戏中获得！");
    play(&UIMusicManager2::enchantortrainClick);
    // With AddLevelValue at 25 the range starts at 0.4 * 25 = 10, and the cast drops the fraction,
    // so 17.8 adds 17.
    DoAddEnchantValue(int(Random::current().range(LEAST_SHARE * AddLevelValue, AddLevelValue)));
}

void EnchantPage::OnClickSuperEnchant() {
    if (fill || !isShowEnchantPage || curEnchantInfo->curEnchantStep == EnchantStep::Max)
        return;
    if (curEnchantInfo->curEnchantStep == EnchantStep::NeedEvo)
        WeaponPropertyPanel::instance->OnClickOneKeyUpgrade();
    else {
        // The purchase adds the stage's whole maximum, not just what is missing, so the price buys
        // a full stage from any starting value.
        const int stage = curEnchantInfo->curUnLockIndex, whole = WeaponEnchanting::maxOf(stage);
        // Saved before BuyItem, so the intent is in place while the purchase runs.
        PayIntent::save(
            {PayReason::Upgrade_Weapon, curEnchantInfo->EnchantIdList.at(std::size_t(stage)), whole, LOG_SUPER_ENCHANT, PayPos::武器界面});
        PayTools::BuyItem(ItemID::None, curEnchantInfo->SuperEnchantPayId, 1, PayPos::武器界面, [&](bool) {
            DoAddEnchantValue(whole);
            if (RunChoice::current().kind == RunChoice::HolidayBoss)
                NimUIInterface::gameInterface->OnUpgrade(UPGRADED_WEAPON);
        });
    }
    adviseDownload();
}

void EnchantPage::OnEnchantLockClick() { UIWeaponEnchantNeedEvoPanel::Show(); }

// --- The bar ---

void EnchantPage::DoAddEnchantValue(int addValue) {
    // Taken before addValue, so that start, target and the moving bar all refer to the same stage
    // even if the call changes the current index.
    const int stage = curEnchantInfo->curUnLockIndex;
    // Read once before and once after addValue. With a maximum of 100, a stored 40 and 20 added,
    // the bar goes from 0.4 to 0.6.
    const auto share = [&] { return float(curEnchantInfo->EnchantLevelValues.at(std::size_t(stage))) / float(WeaponEnchanting::maxOf(stage)); };
    const float start = share();
    const bool completes = WeaponEnchanting::addValue(*curEnchantInfo, addValue);
    if (stage < WeaponEnchanting::STAGES)
        fill = Fill{stage, start, share(), completes};
    else
        refresh();
}

void EnchantPage::animationStep(float dt) {
    if (!fill)
        return;
    // shakeLeft is 0 at first, so the bar moves; moveBar sets it for a completed stage, and from
    // then on frames just count it down.
    if (fill->shakeLeft <= 0)
        moveBar(dt);
    else if ((fill->shakeLeft -= dt) <= 0)
        finishFill();
}

void EnchantPage::moveBar(float dt) {
    const float way = fill->target - fill->start;
    // The speed scales with the way, so short and long fills take a similar time. For a way of 0.2
    // it starts near 2 bars a second, and the brake can't exceed 1.4.
    fill->brake = min(fill->brake + BRAKE_STEP, way * MOST_BRAKE);
    // The widget itself holds the position between frames. Calling RefreshEnchantValues during a
    // fill would put the bar on its target and end the movement.
    const float before = stageOf(fill->stage).child("UnLock/valueprocess")->component<ProgressBar>()->value();
    const float now = min(before + (way * FIRST_SPEED - fill->brake) * dt, fill->target);
    showBar(fill->stage, now, int(now * float(WeaponEnchanting::maxOf(fill->stage))));
    // The test of way lets a fill without any distance end in its first frame.
    if (now < fill->target && way > 0)
        return;
    // A partial fill ends here; a complete one keeps fill set through the shake, so clicks stay
    // blocked until finishFill.
    if (!fill->completes)
        return finishFill();
    Shake::position(stageOf(fill->stage), SHAKE, SHAKE_TIME);
    fill->shakeLeft = SHAKE_TIME;
}

void EnchantPage::finishFill() {
    // exchange empties fill while its flag is still being read, so buttons work again after this.
    // The light and its sound need a full stage; the effect and the jolt below follow any fill.
    if (std::exchange(fill, std::nullopt)->completes) {
        view->SetEnchantShow(curEnchantInfo->weaponId);
        play(&UIMusicManager2::enchantortrainLevelUpClick);
    }
    refresh();
    upgradeEffect->play();
    page->celebrate();
}

// All Ref members are listed here, page among the fields and the rest as children; the shown flag,
// curEnchantInfo and fill are state of the running page and stay out.
void EnchantPage::describe(Description<EnchantPage>& d) {
    FIELDS(d, page, AddLevelValue, enchantPreModelScale);
    CHILDREN(d, view, upgradeEffect, curEnchantModel, nextEnchantModel, LevelValuesObj, btnEnchant, superEnchantBtn, curNumLabel, needNumLabel,
             superLabel, BtnLabel, FragmentSprite);
    MESSAGES(d, OnClickEnchant, OnClickSuperEnchant, OnEnchantLockClick);
}
