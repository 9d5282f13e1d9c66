#include "game/run_screens/display/MechKey.h"
#include "engine/scene/Description.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/facade/NimUIInterface.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/UIBuyInGame.h"
#include "game/run_screens/display/RunGuide.h"
#include "game/run_screens/display/RunKey.h"
#include "game/run_screens/display/RunTips.h"
#include "game/story/StoryCheck.h"

static constexpr const auto& game = NimUIInterface::gameInterface;

void MechKey::created() { GameEventDispatcher::addListener(this, &MechKey::OnEvent_Consume); }
void MechKey::Reset() {
    m_callbackMech = nullptr;
    key->endWait();
    endLesson();
}
void MechKey::updateTime(float dt) { key->advance(dt); }
void MechKey::endLesson() {
    m_isGuidMech = false;
    showLock();
}
bool MechKey::mayRide() const { return m_isGuidMech || GameRunUI::m_item().Count() > 0; }
void MechKey::showLock() { key->setLocked(!mayRide()); }

void MechKey::SetGuidMech(const CallBack_Void& tapped) {
    m_isGuidMech = true;
    m_callbackMech = tapped;
    key->endWait();
    showLock();
    GameRunUI::instance->showGuide(RunGuide::Mech);
}

void MechKey::OnClickMechSkill() {
    if (RunGuide& guide = *GameRunUI::instance->guide; guide.pointsAt(node())) {
        guide.HideGuide();
        std::exchange(m_callbackMech, nullptr)();
    }
    if (StoryCheck::instance->isGuidAttackEnemy())
        RunTips::show(RunTips::PROP_REFUSED);
    else if (mayRide())
        UseMech();
    else if (game->PauseGame())
        UIBuyInGame::Show({this, &MechKey::OnOffer});
}
void MechKey::OnOffer(bool taken) {
    if (taken)
        OnClickMechSkill();
}
void MechKey::UseMech() {
    if (GameRunUI::instance->isBlocked() || key->waits() || !game->UseSkillMech())
        return RunTips::show(RunTips::PROP_REFUSED);
    key->wait(m_FTimeMech);
    endLesson();
}

void MechKey::describe(Description<MechKey>& d) { FIELDS(d, m_FTimeMech, key); }
