#include "game/run_screens/display/MechButton.h"
#include "engine/scene/Description.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/facade/NimUIInterface.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/UIBuyInGame.h"
#include "game/run_screens/display/RunButton.h"
#include "game/run_screens/display/RunGuide.h"
#include "game/run_screens/display/RunTips.h"
#include "game/story/StoryCheck.h"

static constexpr const auto& game = NimUIInterface::gameInterface;

void MechButton::created() { GameEventDispatcher::addListener(this, &MechButton::OnEvent_Consume); }
void MechButton::Reset() {
    m_callbackMech = nullptr;
    button->endCooldown();
    endLesson();
}
void MechButton::updateTime(float dt) { button->advanceCooldown(dt); }
void MechButton::endLesson() {
    m_isGuidMech = false;
    showLock();
}
bool MechButton::mayRide() const { return m_isGuidMech || GameRunUI::m_item().Count() > 0; }
void MechButton::showLock() { button->setLocked(!mayRide()); }

void MechButton::SetGuidMech(const CallBack_Void& tapped) {
    m_isGuidMech = true;
    m_callbackMech = tapped;
    button->endCooldown();
    showLock();
    GameRunUI::instance->showGuide(RunGuide::Mech);
}

void MechButton::OnClickMechSkill() {
    if (RunGuide& guide = *GameRunUI::instance->guide; guide.pointsAt(node())) {
        guide.HideGuide();
        std::exchange(m_callbackMech, nullptr)();
    }
    if (StoryCheck::instance->isGuidAttackEnemy())
        RunTips::show(RunTips::PROP_REFUSED);
    else if (mayRide())
        UseMech();
    else if (game->PauseGame())
        UIBuyInGame::Show({this, &MechButton::OnOffer});
}
void MechButton::OnOffer(bool taken) {
    if (taken)
        OnClickMechSkill();
}
void MechButton::UseMech() {
    if (GameRunUI::instance->isBlocked() || button->isCoolingDown() || !game->UseSkillMech())
        return RunTips::show(RunTips::PROP_REFUSED);
    button->startCooldown(m_FTimeMech);
    endLesson();
}

void MechButton::describe(Description<MechButton>& d) { FIELDS(d, m_FTimeMech, button); }
