/*
 * Switches and fills the panels shown after an egg is opened. A single reward goes through
 * startOne, ShowOneTween and finishOne: first the animation, then the card, then the report. A
 * further panel shows the pet or weapon still worked towards, until showObtained puts the result
 * in its place. The methods share the active state of their nodes, so they switch off what earlier
 * calls may have left on, and Reset returns to the start.
 */
#include "game/pets/eggs/RewardPanelConfig.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Skeleton2D.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/StrayTaps.h"
#include "game/pets/eggs/EggRewardItem.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetSpineAnimationManager.h"

// The rewind lets a tween that has already run play again from its beginning.
static void showAndPlay(Tween& tween) {
    tween.node().setActive(true);
    tween.rewind();
    tween.play();
}

void RewardPanelConfig::created() { TipObj->setActive(GameDataManager::getCurrentChannel() != GameChannel::纯净包); }

void RewardPanelConfig::Reset(bool isOne) {
    advancePanel->node().setActive(false);
    getRewardResultPanel->setActive(false);
    oneRewardPanel->setActive(isOne);
    item_one->node().setActive(false);
    mSkillAnima->play("");
    mSkillAnima->node().setActive(true);
    // showObtained hides this first entry too and showButtons never touches it, so it has to be
    // brought back here.
    hiddenInGet.at(0)->setActive(true);
    hideButtons();
}
void RewardPanelConfig::hideButtons() {
    report->setActive(false);
    showButtons(false);
}
void RewardPanelConfig::showButtons(bool shown) {
    // Starts at 1 because entry 0 holds the items, which stay visible while the buttons come and
    // go.
    for (std::size_t i = 1; i < hiddenInGet.size(); ++i)
        hiddenInGet[i]->setActive(shown);
    if (shown)
        StrayTaps::ignoreImpatient(*btnRetry, true);  // he may have tapped all through the show, and the next pack costs diamonds
}

// --- A single reward ---

void RewardPanelConfig::startOne(const ItemStack& item, int numInTip) {
    getRewardResultPanel->setActive(false);
    oneRewardPanel->setActive(true);
    item_one->node().setActive(false);
    labOneName->setText(ItemManager::instance->GetItem(item.itemId).name);
    numberInReport->setText(textOf("{}", numInTip));
    numberInTip->setText(textOf("{}", numInTip));
    // finishOne switches this node off, so a second single reward would show no animation without
    // this line.
    mSkillAnima->node().setActive(true);
    mSkillAnima->play("animation", false);
    mSkillAnima->reset();
}
void RewardPanelConfig::ShowOneTween(const ItemStack& item) {
    labNum->setText(textOf("X{}", item.count));
    spLogo->setPicture(ItemManager::instance->GetItem(item.itemId).spriteName);
    oneRays->colour = EggRewardItem::colourOf(item.itemId);
    showAndPlay(*item_one);
}
void RewardPanelConfig::finishOne() {
    mSkillAnima->play("");
    mSkillAnima->node().setActive(false);
    report->setActive(true);
    StrayTaps::ignoreImpatient(*report);
    StrayTaps::ignoreImpatient(*btnAdvanced, true);  // as on btnRetry
    showAndPlay(*magicTween);
}
// The scale goes back to 1 so that a tween stopped halfway doesn't leave the node at an in-between
// size.
void RewardPanelConfig::resetMagic() {
    magicTween->stop();
    magicTween->node().setLocalScale(1);
}

// --- What the player works towards ---

void RewardPanelConfig::showAdvancePanel(const std::string& message) {
    advanceMessage->setText(message);
    showAndPlay(*advancePanel);
}
// With 3 fragments lacking, the text names that number and the buttons appear; with 0 or less the
// text is empty and the buttons are hidden.
void RewardPanelConfig::PlayPetTween(PetId pet, int numOfNeed) {
    showAdvancePanel(numOfNeed >= 1 ? textOf("还差{}个碎片，即可获得", numOfNeed) : "");
    showButtons(numOfNeed >= 1);
    weaponContainer->setActive(false);
    petSkeAnim->node().setActive(false);
    petSprite->setPicture(ItemManager::instance->GetItem(pet.value).spriteName);
    // The id is tested first, so the loader isn't asked for pets up to Pet2. They show the flat
    // sprite, as does a pet whose animation can't be loaded.
    const bool animated = pet.value > ItemID::Pet2 && PetSpineAnimationManager::current().LoadPetSpineAnimAsset(*petSkeAnim, indexOf(pet));
    petSprite->node().setActive(!animated);
    if (animated)
        petSkeAnim->play(PetSpineAnimationManager::IDLE, true);
}
// Unlike PlayPetTween this leaves the buttons as they are.
void RewardPanelConfig::PlayWeaponTween(HeroId hero) {
    petSprite->node().setActive(false);
    petSkeAnim->node().setActive(false);
    weaponContainer->setActive(true);
    showAdvancePanel("");
    PetManager::mInf->showWeapon(hero, *weaponContainer);
}
void RewardPanelConfig::showObtained(const std::string& name) {
    for (const Ref<Node>& part : hiddenInGet)
        part->setActive(false);
    oneRewardPanel->setActive(false);
    getRewardResultPanel->setActive(true);
    StrayTaps::ignoreUntilSeen(*getRewardResultPanel);  // else he wouldn't see whom he has got
    petName->setText(name);
}

void RewardPanelConfig::describe(Description<RewardPanelConfig>& d) {
    FIELDS(d, hiddenInGet);
    CHILDREN(d, advancePanel, item_one, magicTween, advanceMessage, petName, numberInReport, numberInTip, labNum, labOneName, petSprite, spLogo,
             oneRays);
    CHILDREN(d, getRewardResultPanel, oneRewardPanel, report, TipObj, weaponContainer, btnRetry, btnAdvanced, mSkillAnima, petSkeAnim);
}
