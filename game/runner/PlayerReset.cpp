#include "game/runner/PlayerReset.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "engine/sound/AudioSource.h"
#include "engine/world/CharacterController.h"
#include "game/basics/AudioManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GuideSign.h"
#include "game/runner/NewRunEvent.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/ObstructTutorial.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAccelerate.h"
#include "game/runner/PlayerLife.h"
#include "game/runner/PlayerMoves.h"
#include "game/runner/PlayerView.h"
#include "game/runner/cameras/ScreenShake.h"
#include "game/runner/cameras/SkillCamera.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/company/Chase.h"
#include "game/runner/company/FollowMan.h"
#include "game/runner/company/SchoolBus.h"
#include "game/runner/fight/RunBoss.h"
#include "game/runner/figure/FarAttack.h"
#include "game/runner/figure/HitPointEffect.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/pets/PetCoinManager.h"
#include "game/runner/skills/SkillManager.h"
#include "game/runner/skills/SuperSkill.h"

void PlayerReset::Init() {
    Player& h = hero();
    h.m_playerState = PlayerState::pause;
    stopWhatRuns();
    static_cast<PlayerRun&>(h) = {};
    h.m_forwardDirection = node().ahead();
    h.controller->switchOn(true);
    resetScene();
}

// Puts the scene's other actors and the display back as a run expects to find them.
void PlayerReset::resetScene() {
    Player& h = hero();
    GameEventDispatcher::dispatcherEvent(NewRunEvent());
    if (h.chase) {
        h.chase->node().setActive(true);
        h.chase->Init();
        h.chase->SetStartPosition();
    }
    if (h.followMan) {
        h.followMan->node().setActive(true);
        h.followMan->Initalization();
    }
    IGameInterface& screens = IGameInterface::current();
    screens.SetEffectionActive(false);
    screens.SetWarning(false);
    screens.SetReadyAttack(false);
    if (h.backgroundSound && h.bgSoundVolume != 0)
        h.backgroundSound->setVolume(h.bgSoundVolume);
}

void PlayerReset::stopWhatRuns() {
    Player& h = hero();
    h.life->Reset();
    h.moves->Reset();
    h.playerShift.Stop();
    h.runOn();  // a giant would go back to his post
    h.obstructTutorial->Reset();
    h.skillManager->Reset();
    if (h.modelControl) {
        h.modelControl->StopParticles();
        h.modelControl->DisableRagdoll();
        h.modelControl->ResetPlayerHurt();
    }
    if (h.farAttack)
        h.farAttack->hasCreated = false;
    if (h.hitPoint)
        h.hitPoint->ClearAllParticles();
    if (h.bossStone)
        ObjectPool::self->addObject(*h.bossStone);
    h.bossStone = nullptr;
    if (h.isShowSkillCamera && h.skillCameraObj)
        ObjectPool::self->addObject(*h.skillCameraObj);
    SuperSkill::self->Reset();
    if (ScreenShake::self)
        ScreenShake::self->Reset();
    h.ShapeChangedEnd();
    ItemsFactory::factory->Reset();
    h.view->Reset();
    h.playerAccelerate->Reset();
    h.guideSign->Reset();
    h.petCoinManager->Reset();
    for (const Ref<Node>& effect : {h.flyEffect, h.changeEffect, h.supermanEffect, h.pickEffect, h.bigStartEffect, h.forzenEffect, h.winEffect})
        show(effect, false);
}

void PlayerReset::Restart() {
    Player& h = hero();
    h.isRestart = true;
    Stage::current().timeScale = 1;
    if (h.backgroundSound)
        h.backgroundSound->stop();
    h.InitPlayerLocation();
    show(h.startRoad, false);  // showing it again sets the run's counters back
    show(h.startRoad, true);
    if (smoothfollow::self)
        smoothfollow::self->Reset();
    AudioManager::ClearAll();
    GameConfig::gameInterface->HideGameRunPanel();
    show(h.winCamera, false);
    if (h.schoolBus)
        h.schoolBus->Restart();
    if (h.boss)
        h.boss->Restart();
    if (const Ref<SkillCamera> closeUp = h.skillCameraObj ? h.skillCameraObj->component<SkillCamera>() : Ref<SkillCamera>())
        closeUp->Init();
    Init();
    GameConfig::gameInterface->SetEnemyDiedAddValue(-100);
    GameConfig::gameInterface->UpdateComboCount(0);
}

void PlayerReset::describe(Description<PlayerReset>& d) { d.plain(); }
