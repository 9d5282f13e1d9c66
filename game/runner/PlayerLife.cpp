#include "game/runner/PlayerLife.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Stage.h"
#include "engine/world/CharacterController.h"
#include "game/basics/RunLevel.h"
#include "game/basics/RunRoad.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GuideSign.h"
#include "game/runner/ObstructTutorial.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAccelerate.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/PlayerNavi.h"
#include "game/runner/PlayerView.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/company/SchoolBus.h"
#include "game/runner/fight/RunBoss.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/pets/PetControl.h"
#include "game/runner/skills/SkillManager.h"

static constexpr float SAFE_TIME = 2;

bool PlayerLife::untouchable() const {
    const Player& h = hero();
    return ItemsFactory::factory->IsItemInvisible() || h.modelControl->ShowHurtEffect() || h.isRestart || h.skillManager->IsPlayingSkill();
}

bool PlayerLife::OnHurt(int lostBlood) {
    Player& h = hero();
    WingControl& wing = *h.wingControl;
    const bool shielded = wing.CheckWingType(WING_PROTECTED);
    if (untouchable() || h.m_playerState == PlayerState::dead || level().IsCompleted() || shielded || wing.CheckWingType(WING_RUSH)) {
        if (ItemsFactory::factory->IsItemProtected())
            ItemsFactory::factory->ClearProtectedItem();
        else if (shielded) {
            wing.ReduceWingValue(1);
            h.modelControl->SetPlayerHurt();
        }
        return false;
    }
    const int left = max(h.attribute->CurHp() - lostBlood, 0);
    h.attribute->SetCurHp(left);
    GameConfig::ShowRedScreenUI();
    if (left > 0) {
        h.modelControl->HitWallSound();
        h.modelControl->SetPlayerHurt();
    }
    GameConfig::gameInterface->FlushAll();
    return true;
}

bool PlayerLife::OnBusHurt(int lostBlood, bool isDead) {
    if (untouchable()) {
        if (ItemsFactory::factory->IsItemProtected())
            ItemsFactory::factory->ClearProtectedItem();
        return false;
    }
    GameConfig::gameInterface->UpdateComboCount(0);
    return hero().schoolBus && hero().schoolBus->OnHurt(lostBlood, isDead);
}

// --- Death ---

void PlayerLife::Dead(bool isHitWall) {
    Player& h = hero();
    if (h.m_playerState == PlayerState::dead)
        return;
    ModelControl& model = *h.modelControl;
    if (smoothfollow::self)
        smoothfollow::self->isStopCamera = true;
    isHitWall ? model.HitWallSound() : model.FallSound();
    GameConfig::gameInterface->FlushAll();
    h.m_playerState = PlayerState::dead;
    if (isHitWall)
        h.deathForce = h.node().worldTurn() * (h.isEnemyRoadTouchMode ? h.fightForce : h.crashForce);
    if (ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED))
        h.ShapeChangedEnd();
    model.StopParticles();
    model.StopSkillSound();
    model.ResetPlayerHurt();
    h.attribute->ComboCount = 0;
    if (h.isEnemyRoadTouchMode && smoothfollow::self) {
        smoothfollow::self->SetCameraPosition(h.m_headTransform);
        smoothfollow::self->ClearTarget();
    }
    run(ExecuteDeath(isHitWall));
}

// A hero who dies in a jump comes down to the road while his clip plays, and the camera with him.
Routine PlayerLife::fall(float seconds) {
    CharacterController& body = *hero().controller;
    bool inAir = !body.grounded();
    for (float speed = 0; seconds > 0; seconds -= Stage::FIXED_STEP) {
        if (inAir) {
            const Point before = body.node().worldPosition();
            speed += hero().jumpGravity * Stage::FIXED_STEP;
            body.move({0, speed * Stage::FIXED_STEP, 0});
            if (smoothfollow::self)
                smoothfollow::self->fallBy(body.node().worldPosition() - before);
            inAir = !body.grounded();
        }
        AWAIT(::fixedStep());
    }
}

Routine PlayerLife::ExecuteDeath(bool isHitWall) {
    Player& h = hero();
    AWAIT(nextFrame());
    const Ref<ClipState> death = h.modelControl->EnableRagdoll(isHitWall);
    AWAIT(fall(death ? death->length() : 0));
    h.controller->switchOn(false);
    if (RunRoad::self->isPlayerProtect)
        Revive();
    else if (h.wingControl->CheckWingType(WING_REVIVE)) {
        h.wingControl->ReduceWingValue(1);
        Revive();
    } else {
        h.isShowFail = true;
        if (h.boss)
            h.boss->Account();
        GameConfig::gameInterface->OnPlayerDie();
    }
}

void PlayerLife::Reset() { endRoutines("ExecuteDeath"); }

// --- Back to life ---

void PlayerLife::Revive() {
    Player& h = hero();
    if (!RunRoad::self->isReviveInOldPos)
        putAt(h.reviveTrans);
    if (h.schoolBus)
        h.schoolBus->Init();
    if (PetControl* pet = h.shownPet())
        pet->PlayRun();
    level().Revive();
    h.safeTime = SAFE_TIME;
    RunRoad::self->ShowAllRoadsSafe();
    h.doingJump = false;  // he would come back at its height
    h.moveDirection = {};
    h.controller->setGrounded(true);
    h.navi->resume();
    if (h.autoNavigation)
        putAt(h.navi->middle());
    h.skillManager->Reset();
    h.m_forwardDirection = h.node().ahead();
    h.m_playerState = PlayerState::normal;
    ItemsFactory::factory->Reset();
    standUp();
    h.attribute->SetCurHp(h.attribute->MaxHp());
    GameConfig::gameInterface->FlushAll();
    h.ShapeChangedEnd();
    resumeCamera();
    h.isGameTouchClosed = false;
    clearEnemies();
    h.playerAccelerate->Reset();
    for (const Ref<Node>& effect : {h.flyEffect, h.changeEffect, h.supermanEffect})
        show(effect, false);
    h.guideSign->Reset();
    h.obstructTutorial->Reset();  // Its lesson lies ahead again. The move made here would leave him in the wrong lane for it.
    if (h.boss)
        h.boss->Revive();
}

void PlayerLife::putAt(Point place) {
    Node& node = hero().node();
    if (smoothfollow::self)  // He would run through its picture while it comes back to him.
        smoothfollow::self->moveBy(place - node.worldPosition());
    node.setWorldPosition(place);
}

void PlayerLife::clearEnemies() {
    if (hero().isEnemyRoadTouchMode)
        hero().StartForzenEffect();
    GameConfig::DeleteAllEnemys(false);
}

// His own figure takes the place of the fallen one, on the middle lane.
void PlayerLife::standUp() {
    Player& h = hero();
    h.isShowFail = false;
    h.controller->switchOn(true);
    h.modelControl->DisableRagdoll();
    h.deathForce = {};
    h.modelControl->SetPlayerHurt();

    h.ResetHandShift();
    h.isFlyAir = h.isFlyStop = false;
    show(h.bigStartEffect, false);
    h.roadIndex = 1;
    h.AdjustPosition();  // he may have fallen beside the middle lane
}

void PlayerLife::resumeCamera() {
    hero().view->Reset();
    const Ref<smoothfollow> camera = smoothfollow::self;
    if (!camera)
        return;
    if (hero().isEnemyRoadTouchMode)
        camera->SetCameraPosition(hero().m_headTransform);
    camera->isStopCamera = false;
    if (!hero().autoNavigation)  // He starts again on the same way, beyond the fork that has set its view.
        camera->ClearTarget();
}

void PlayerLife::SetGameSuccess() {
    Player& h = hero();
    if (h.isGameSuccess)
        return;
    h.isGameSuccess = true;
    if (h.boss)
        h.boss->Account();
    GameConfig::gameInterface->ShowGameSuccessPanel();
}

void PlayerLife::describe(Description<PlayerLife>& d) { d.plain(); }
