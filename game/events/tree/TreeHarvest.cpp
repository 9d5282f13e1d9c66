/*
 * Turns jolts and taps into shakes, and shakes into rewards, drops and animation. frameStep feeds
 * CheckRollValue, enough jolts call StartShake, and that joins the tap's path in OnClickShakeTree,
 * which draws a harvest, sways the tree and takes the power. Rewards wait in harvests and are
 * granted by a timer, oldest first. The animations chain from the sway to the mature loop and,
 * once the power is gone, to the fall back, which resets the growth.
 */
#include "engine/app/Input.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/base/Vec.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Skeleton2D.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/core/ItemManager.h"
#include "game/core/PendingRewards.h"
#include "game/core/Tips.h"
#include "game/events/rules/TreeStage.h"
#include "game/events/tree/ActivityChristmasMainPanel.h"
#include "game/events/tree/TreeDrop.h"
#include "game/sounds/UIMusicManager.h"

// The money tree's shaking and harvest.

static constexpr const char* DROP = "screens/events/parts/tree_drop";
static constexpr const char *MATURE = "dashu_xunhuan", *SHAKEN = "dashu_dianji", *FALLS_BACK = "shuya";  // animations
static constexpr float GRANTS_AFTER = 0.3f, SHAKES_EACH = 0.4f, CRIT_STAYS = 1;                          // seconds
static constexpr float JOLT = 0.8f;          // the rise of acceleration between two frames that shakes the tree
static constexpr float JOLTS_WITHIN = 2.5f;  // seconds from one jolt of a shake to the next
static constexpr int JACKPOT = 100;          // the last stage gives this multiplier once

// --- Asking for a shake ---

void ActivityChristmasMainPanel::ShowShakeState() {
    HandRealShakeTree->setActive(false);
    PhoneShakeGuide->setActive(true);
    LayTools->setActive(false);
    guideShownAt = Stage::current().interfaceTime;
}

void ActivityChristmasMainPanel::frameStep(float dt) {
    if (PhoneShakeGuide->active() && !bHasPhoneShakeHappen && Stage::current().interfaceTime >= guideShownAt + nPhoneShakeWaitTimeMax) {
        PhoneShakeGuide->setActive(false);
        HandRealShakeTree->setActive(true);
    }
    if (curCD > 0 && (curCD -= dt) <= 0)
        ResetRoll();
    // On a keyboard the space bar jolts the phone.
    const Vec3 acceleration = Input::current().tilt() + Vec3{Input::current().wentDown(Key::Space) ? 1.0f : 0, 0, 0};
    // Only a rise since the last frame counts, and exchange stores the new reading as the old one
    // is subtracted. A press of space adds 1 for one frame, above JOLT's 0.8; the drop back
    // afterwards is negative and counts for nothing.
    const Vec3 rise = acceleration - std::exchange(lastAcceleration, acceleration);
    CheckRollValue(max(rise.x, max(rise.y, rise.z)));
}

bool ActivityChristmasMainPanel::CheckRollValue(float value) {
    if (value <= JOLT || power() < 1)
        return false;
    // Each jolt renews the wait. With maxRollCount 2, jolts at 0 and 2 s make a shake, while at 0
    // and 3 s the first is forgotten. Set before StartShake, which clears it again.
    curCD = JOLTS_WITHIN;
    if (++rollCount >= maxRollCount)
        StartShake();
    return true;
}

void ActivityChristmasMainPanel::ResetRoll() {
    rollCount = 0;
    curCD = 0;
}

void ActivityChristmasMainPanel::StartShake() {
    ResetRoll();
    // Stays set after the first shake by phone, so frameStep no longer swaps the guide for the
    // hand.
    bHasPhoneShakeHappen = bHasPhoneShakeHappen || isShakingTree;
    OnClickShakeTree();
}

void ActivityChristmasMainPanel::OnClickShakeTree() {
    if (guideHandBucket->active() || isUsingTool || isWaitingShakeAgain)
        return;
    if (power() < 1 || !isShakingTree) {
        LayTools->setActive(true);
        HandTipToUseTool->setActive(true);
        return showLimited(UseTools, "使用右侧道具,可加快小树成长");
    }
    ShowShakeState();
    isWaitingShakeAgain = isPlayingShakingTree = true;
    after(SHAKES_EACH, &ActivityChristmasMainPanel::ResetWaitingShakeAgain);
    DropThings();
    // Must come before the power is taken: PlayTreeShaking refuses at zero power, so the last
    // shake would otherwise neither sway nor lead on to the fall back.
    PlayTreeShaking();
    const int before = power();
    showFill(share(before));
    // With power 10 and 4 a shake it goes 10, 6, 2, 0; the last change passed on is then 2, not 4.
    Mngr().setCurrTreePower(max(before - Mngr().TreePowerDecreaseSpeed, 0));
    PlayPowerChange(false, before, before - power());
}

// --- The harvest ---

// A harvest is drawn and saved in the frame that takes the power or the tool; the player sees it a moment later.
ActivityChristmasMainPanel::Harvest ActivityChristmasMainPanel::drawHarvest() {
    const TreeStage& yield = stage.at(std::size_t(stageIndex()));
    Harvest harvest{.items = yield.items()};
    harvest.coins = isCrit(stageIndex(), yield.rollCoins());
    harvest.multiplier = multiplier;
    std::vector<ItemStack> goods = harvest.items;
    if (harvest.coins > 0)
        goods.push_back({ItemID::Coin, harvest.coins});
    harvest.pending = PendingRewards::add("tree", goods);
    return harvest;
}
void ActivityChristmasMainPanel::DropThings() {
    const TreeStage& yield = stage.at(std::size_t(stageIndex()));
    // A harvest kept for the growth goes first and is emptied here, so it can't drop twice;
    // otherwise a new one is drawn.
    const Harvest harvest = growthHarvest ? *std::exchange(growthHarvest, std::nullopt) : drawHarvest();
    harvests.push_back(harvest);
    after(GRANTS_AFTER, &ActivityChristmasMainPanel::SetTreeShakeTimeOut);
    if (harvest.multiplier) {
        CritShowEnd();
        // Drops the hide timer of an earlier critical hit. One shown at 0.3 s would hide at 1.3 s,
        // so a second, shaken at 0.4 s and shown at 0.7 s, would vanish after 0.6 s instead of
        // CRIT_STAYS.
        cancel(&ActivityChristmasMainPanel::CritShowEnd);
        CritSprite->setPicture(textOf("Crit{}", harvest.multiplier));
        after(GRANTS_AFTER, &ActivityChristmasMainPanel::showCrit);
    }

    playVoice(EActivityVoiceType::TreeEff_GoldDrop);
    const auto drop = [&](const std::string& sprite) {
        Templates::current().copy(DROP, *DropParent, false)->component<TreeDrop>()->InitPos(yield.dropVectorFix, sprite);
    };
    for (int coins = Random::current().range(int(yield.dropGoldNums.x), int(yield.dropGoldNums.y)); coins > 0; --coins)
        drop("");
    for (const ItemStack& item : harvest.items)
        drop(ItemManager::instance->GetItem(item.itemId).spriteName);
}

int ActivityChristmasMainPanel::isCrit(int state, int roll) {
    const TreeStage::Crit crit = stage.at(std::size_t(state)).critFor(Random::current().range(1, 101));
    const bool jackpot = crit.multiplier == JACKPOT && state + 1 == int(stage.size());
    // exchange runs just for a jackpot: the first sets the flag and keeps its multiplier, later
    // ones get 0 and pay the plain roll until TreeLowEnd clears the flag.
    multiplier = jackpot && std::exchange(isMaxCritRolled, true) ? 0 : crit.multiplier;
    if (multiplier == 0)
        return roll;
    // The first stage multiplies the plain roll, so 20 coins at a multiplier of 3 make 60; later
    // stages roll between the critical hit's own bounds instead.
    return (state > 0 ? Random::current().range(crit.least, crit.above) : roll) * crit.multiplier;
}
void ActivityChristmasMainPanel::showCrit() {
    CritSprite->node().setActive(true);
    CritSprite->node().component<Tween>()->restart();
    after(CRIT_STAYS, &ActivityChristmasMainPanel::CritShowEnd);
}

void ActivityChristmasMainPanel::SetTreeShakeTimeOut() {
    if (harvests.empty())
        return;
    const Harvest harvest = harvests.front();
    harvests.erase(harvests.begin());
    PendingRewards::collect(harvest.pending);

    if (harvest.coins > 0)
        Tips::show(textOf("金币 x{}\n", harvest.coins));
    std::string tip;
    for (const ItemStack& item : harvest.items)
        tip += textOf("{} x{}\n", ItemManager::instance->GetItem(item.itemId).name, item.count);
    if (!tip.empty())
        Tips::show(tip);
}
void ActivityChristmasMainPanel::CritShowEnd() { CritSprite->node().setActive(false); }

// Pays for all shakes that are left at once, in coins alone: there are no critical hits and no items.
void ActivityChristmasMainPanel::payRemainingShakes() {
    int coins = 0;
    // The divisor is at least 1, so a decrease of 0 can't divide by zero. Each shake is a separate
    // roll of the last stage: 12 power at 4 a shake gives three.
    for (int shakes = power() / max(Mngr().TreePowerDecreaseSpeed, 1); shakes > 0; --shakes)
        coins += stage.back().rollCoins();
    ItemManager::instance->AddItem(ItemID::Coin, coins);
    Tips::show(textOf("恭喜你获得了：\n金币 x{}", coins));
    Mngr().setCurrTreePower(0);
    setShaking(false);
}

// --- The tree sways and falls back ---

void ActivityChristmasMainPanel::PlayTreeShaking() {
    if (isGrowOrLow || SpineTree->playing() == SHAKEN || power() == 0)
        return;
    // Otherwise the end of the previous shake's loop could clear isPlayingShakingTree in the
    // middle of this sway.
    cancel(&ActivityChristmasMainPanel::PlayTreeShakingStop);
    playThen(SHAKEN, false, &ActivityChristmasMainPanel::PlayTreeShakingEnd);
}
void ActivityChristmasMainPanel::PlayTreeShakingEnd() {
    if (SpineTree->playing() != FALLS_BACK)
        playThen(MATURE, true, &ActivityChristmasMainPanel::PlayTreeShakingStop);
}
void ActivityChristmasMainPanel::PlayTreeShakingStop() {
    isPlayingShakingTree = false;
    // Power is read only now, so a shake made during the sway still counts towards the fall.
    if (power() < 1)
        PlayTreeLowing();
}
void ActivityChristmasMainPanel::PlayTreeLowing() {
    isGrowOrLow = true;
    playThen(FALLS_BACK, false, &ActivityChristmasMainPanel::TreeLowEnd);
}
void ActivityChristmasMainPanel::TreeLowEnd() {
    reached = 0;
    isMaxCritRolled = isGrowOrLow = false;
    loopTree(reached);
    setShaking(false);
}
