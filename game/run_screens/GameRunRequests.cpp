// The methods of GameRunUI that only forward to one of its parts.
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/events/holiday/NewYearActivityBuyPanel.h"
#include "game/facade/NimUIInterface.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/display/BossAttack.h"
#include "game/run_screens/display/GameRunSkillButtonInfo.h"
#include "game/run_screens/display/MechButton.h"
#include "game/run_screens/display/PropButtInfo.h"
#include "game/run_screens/display/PropButtInfoContent.h"
#include "game/run_screens/display/QuenthHelp.h"
#include "game/run_screens/display/RunCombo.h"
#include "game/run_screens/display/RunCounters.h"
#include "game/run_screens/display/RunGuide.h"
#include "game/run_screens/display/RunNews.h"
#include "game/run_screens/display/RunTips.h"
#include "game/run_screens/display/UISKillManager.h"
#include "game/run_screens/rules/PropManager.h"
#include "game/shop/NoticeBuyPropUI.h"
#include "game/shop/rules/Goods.h"

using Data = GameDataManager;
// Refers to the interface handle itself and doesn't copy it, so a handle set later is seen here
// too.
static constexpr const auto& game = NimUIInterface::gameInterface;
// How many pieces the purchase panel is given when the player taps a prop he doesn't own.
static constexpr int OFFERED = 5, OFFERED_DOUBLE_COINS = 3;  // pieces
// Ids from these on use m_newRoleAtlas: hero 104 still has the old atlas and 105 the new one; pet
// 35 has the normal atlas and 36 the new one.
static constexpr int FIRST_NEW_HERO = 105, FIRST_NEW_PET = 36;

// --- Counters ---

void GameRunUI::RefreshBlood() { setBloods(Data::getVali(G_DataType::Health)); }
// Shows the value the caller passes, whereas RefreshBlood() first reads the stored health.
void GameRunUI::setBloods(int blood) { mTopInfo->setBloods(blood); }
void GameRunUI::RefreshCoin() { mTopInfo->RefreshCoin(); }
void GameRunUI::RefreshKiller() { mTopInfo->RefreshKiller(); }

// --- News ---

void GameRunUI::showCombo(int count) {
    // Goes through `instance`, so a call while there is no run screen is dropped. The methods here
    // that use a part directly need a living screen.
    if (instance)
        instance->mCombo->showCombo(count);
}
void GameRunUI::comboReset() { mCombo->comboReset(); }
void GameRunUI::ListenerCombo() { mCombo->ListenerCombo(); }
void GameRunUI::PlayComboTween() { mCombo->PlayComboTween(); }
void GameRunUI::PlayNumberTween() { mCombo->PlayNumberTween(); }
void GameRunUI::showRewardTips(int value, std::string_view type) {
    if (instance)
        instance->news->showRewardTips(value, type);
}
void GameRunUI::ShowHelpMe(bool show) {
    if (instance)
        instance->news->ShowHelpMe(show);
}
void GameRunUI::SetChasePosition(Vec2 ofCanvas, int metres) { news->SetChasePosition(ofCanvas, metres); }
void GameRunUI::showDamage(Vec2 ofCanvas, int lost) { news->showDamage(ofCanvas, lost); }
void GameRunUI::ShowWingTip() {
    // The tip says that the wing skill is in use; it appears only while CheckWingSkill() holds.
    if (game->CheckWingSkill())
        RunTips::show("翅膀技能使用中");
}

// --- Bosses ---

void GameRunUI::SetBloodVisible(bool blood, bool power) {
    if (instance)
        instance->bossAttack->SetBloodVisible(blood, power);
}
// Only the blood value reaches the boss display; the power value is ignored.
void GameRunUI::setBossBlood(float blood, float /*power*/) {
    if (instance)
        instance->bossAttack->setBossBlood(blood);
}
void GameRunUI::setSprineBossNoHP(bool state) {
    // The flag is set before the help button is sent out, so quenthHelp already knows the state by
    // then. With false, only the flag changes, and neither the button nor the boss display is
    // touched.
    quenthHelp->isSprineBossNoHP = state;
    if (!state)
        return;
    quenthHelp->PlayQuenthHelpBtnOutFromScreen();
    bossAttack->leaveWhenEmpty();
}
void GameRunUI::setSprineBossInQTE(bool state) { quenthHelp->isSprineBossInQTE = state; }
void GameRunUI::PlayQuenthAngryFly() { quenthHelp->PlayQuenthAngryFly(); }
void GameRunUI::PlayQuenthHelpBtnInToScreen() { quenthHelp->PlayQuenthHelpBtnInToScreen(); }
void GameRunUI::PlayQuenthHelpBtnInToScreenEnd() { quenthHelp->PlayQuenthHelpBtnInToScreenEnd(); }
void GameRunUI::OnClickQuenthHelp() { quenthHelp->OnClickQuenthHelp(); }
void GameRunUI::declineHelp() { quenthHelp->decline(); }
void GameRunUI::PauseBossGame() { quenthHelp->PauseBossGame(); }
void GameRunUI::ContinueGame() { quenthHelp->ContinueGame(); }
void GameRunUI::PlayQuenthHelpBtnOutFromScreen() { quenthHelp->PlayQuenthHelpBtnOutFromScreen(); }
void GameRunUI::ResetQuenthHelpBtnTweenPos() { quenthHelp->ResetQuenthHelpBtnTweenPos(); }

// --- Skills, the pet and the mech ---

void GameRunUI::RefreshSkill() {
    leftSkill->RefreshSkill();
    rightSkill->RefreshSkill();
}
void GameRunUI::OnClickLeftSkill() { leftSkill->OnClick(); }
void GameRunUI::OnClickRightSkill() { rightSkill->OnClick(); }
void GameRunUI::OnClickPetSkill() { mUISKillManager->UseSkill(); }
void GameRunUI::OnClickMechSkill() { mech->OnClickMechSkill(); }
void GameRunUI::UseMech() { mech->UseMech(); }
Item& GameRunUI::m_item() { return ItemManager::instance->GetItem(Goods::MECH); }
// If nothing can be taught now, `tapped` is called at once, so a caller that waits for the tap
// still goes on.
void GameRunUI::SetGuidMech(const CallBack_Void& tapped) { canTeach() ? mech->SetGuidMech(tapped) : tapped(); }
// Without a pet, -1 is passed on, and getAtlas() looks for a pet itself.
void GameRunUI::initPetSkill(PetId pet) { mUISKillManager->init(pet, getAtlas(pet ? pet.value : -1)); }

// A negative id means not given: the current pet is tried next, then the pet in the shown
// configuration of the current hero. With -1 given, no current pet and 40 in that configuration,
// the result is m_newRoleAtlas.
const std::string& GameRunUI::getAtlas(int petId) const {
    if (petId < 0)
        petId = Data::getCurrentPetId();
    if (petId < 0)
        petId = RoleConfig::getRoleShownConfig(HeroId(Data::getCurrentRoleId())).petId;
    return petId < FIRST_NEW_PET ? m_normalAtlas : m_newRoleAtlas;
}
const std::string& GameRunUI::atlasOfHero() const { return Data::getCurrentRoleId() < FIRST_NEW_HERO ? m_oldRoleAtlas : m_newRoleAtlas; }

void GameRunUI::showGuide(int number, std::string_view name) { guide->showGuide(number, name); }
void GameRunUI::HideGuide() { guide->HideGuide(); }

// --- Props ---

void GameRunUI::OnClickDoubleCoin() { useProp(PropShopItem::DoubleCoin, OFFERED_DOUBLE_COINS); }
void GameRunUI::OnClickDoubleAttack() { useProp(PropShopItem::DoubleAttack, OFFERED); }
void GameRunUI::OnClickShield() { useProp(PropShopItem::Shield, OFFERED); }
void GameRunUI::OnClickYJBS() {
    // A blocked tap is answered with a message and goes no further, so no prop is used or offered.
    if (isBlocked())
        return RunTips::show(RunTips::PROP_REFUSED);
    // One tap handler serves two props: the firecracker if the row has a button for it, otherwise
    // the one-hit kill.
    useProp(rlProps->buttonOf(PropShopItem::Firecracker) ? PropShopItem::Firecracker : PropShopItem::OneHitKill, OFFERED);
}
void GameRunUI::useProp(int propId, int nums) {
    // An id without a row in the prop table does nothing.
    if (const Row<PropShopItem> prop = PropManager::getInstance().getPropItem(propId))
        UseProp(*prop, nums);
}
// A lesson pauses the run until its button has fired, so that tap counts whatever the hero is doing.
void GameRunUI::UseProp(const PropShopItem& prop, int nums, bool /*force*/) {
    const Ref<PropButtInfo> button = rlProps->buttonOf(prop.id);
    // A prop without a button in the row can't be used. With one, either its lesson must be
    // running or PauseGame() must return true; during a lesson PauseGame() isn't called at all.
    if (!button || !(button->isTaught() || game->PauseGame()))
        return;
    // The firecracker is told by its item id, not by the shop id used to find the button. It has a
    // purchase panel of its own.
    const bool firecracker = prop.itemId == ItemID::PAOZHU;
    // Outside a lesson, a player who owns none is offered `nums` pieces and nothing is used; the
    // firecracker's panel takes no count. In a lesson the check is skipped, so the prop can be
    // shown even to a player who has none.
    if (!button->isTaught() && !ItemManager::instance->owns(prop.itemId))
        return firecracker ? NewYearActivityBuyPanel::Show() : NoticeBuyPropUI::Show(prop.id, nums);
    // Written at every firecracker use that gets this far, in a lesson or not, and before the
    // button fires. A tap that only opened the purchase panel doesn't set it.
    if (firecracker)
        PlayerUtils::Save("New_Year_Activity_Firecrack_Teach", 1);
    button->UseProp();
}
// From here on the calls go to the row of props as a whole; UseProp() is what reaches a single
// button, through buttonOf().
void GameRunUI::RefreshProps() { rlProps->RefreshProps(); }
void GameRunUI::ShowBreath() { rlProps->ShowBreath(); }
void GameRunUI::CancelBreath() { rlProps->CancelBreath(); }
void GameRunUI::ResetShield() { rlProps->ResetShield(); }
void GameRunUI::breathPropFire(bool remind) { rlProps->breathPropFire(remind); }
