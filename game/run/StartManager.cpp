#include "game/run/StartManager.h"
#include "engine/draw/Camera.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/enemies/bosses/SpringBossMovie.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/run/LevelManager.h"
#include "game/run/road/MapManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/PlayerMoves.h"
#include "game/runner/WaveDefend.h"
#include "game/runner/cameras/OpeningCamera.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/company/Chase.h"
#include "game/runner/company/SchoolBus.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"

static constexpr float IN_FRONT = 0.1f, BEHIND = -1;  // depths of the camera that is looked through, and of the others
static constexpr float OPENING_VIEW = 90, OPENING_RATE = 1.7f;
static constexpr float REWARD_COUNT_IN = 3;       // seconds before the countdown of a reward level begins
static constexpr float FLEEING_BOSS_WAITS = 500;  // this far down the road

Ref<StartManager> StartManager::self;

void StartManager::created() {
    self = this;
    clips = node().component<ClipPlayer>();
    if (startCamera)
        initFieldOfView = startCamera->fieldOfView;
    GameEventDispatcher::addListener(this, &StartManager::OnWhiteShine);
}

void StartManager::enabled() {
    if (startCamera) {
        showFollowCamera(false);
        startCamera->depth = IN_FRONT;
        startCamera->fieldOfView = initFieldOfView;
        startCamera->node().setActive(true);
    }
    if (Player::self && Player::self->attribute)
        Player::self->attribute->ResetAttribute();
    startAnimation = isMainMenu = true;
}

void StartManager::showFollowCamera(bool shown) {
    if (const Ref<Camera> camera = smoothfollow::self ? smoothfollow::self->startCamera : Ref<Camera>()) {
        camera->node().setActive(shown);
        if (shown)
            camera->depth = IN_FRONT;
    }
}

void StartManager::ChangePlayer() {
    Player& hero = *Player::self;
    hero.CharacterIndex = GameDataManager::getCurrentRoleIndex();
    hero.SetModel(hero.CharacterIndex);
    hero.attribute->SetCurHp(hero.attribute->MaxHp());
}

void StartManager::DirectStart() { Player::self->SetModel(Player::self->CharacterIndex); }

void StartManager::StartAnimation() {
    Player& hero = *Player::self;
    ChangePlayer();
    hero.EnterNavi(false, {}, 0);
    if (hero.shadow)
        hero.shadow->setActive(false);
    MapManager::self->StartInitRoads();
    LevelManager::self->ShowReverseEnemy(FLEEING_BOSS_WAITS);
    if (hero.chase)
        hero.chase->SetStartPosition();  // the hero has his place only now
    if (smoothfollow::self)
        smoothfollow::self->StartRun();  // beside him at once: he may come from the end of the last run
    isMainMenu = false;
    hero.m_playerState = PlayerState::normal;
    if (!hero.movie)
        return StartAction();
    startCamera->node().setActive(false);
    hero.movie->node().setActive(true);
    hero.movie->Initalization();
}

void StartManager::StartAction() {
    Player& hero = *Player::self;
    LevelManager& level = *LevelManager::self;
    clips->restart(level.hasBus() ? protectedName : defaultName);
    beginWay();
    isRunStop = level.hasBus();
    if (isRunStop) {
        if (hero.schoolBus)
            level.IsQTEBossLevel() ? hero.schoolBus->OnQteStart() : hero.schoolBus->OnStart();
        hero.modelControl->PlayStand();
    } else
        hero.modelControl->PlaySelected();
    hero.isRestart = false;
    hero.isEnemyRoadTouchMode = level.IsEnemyRoadTouchMode();
    if (level.CheckStoryExist()) {
        GameConfig::gameInterface->ShowStory(level.GetLevelAttribute()->storyId);
        LevelManager::SaveStoryId(level.GetLevelAttribute()->storyId);
    }
}

// The white flash after the movie before the very first run: from here on he is who he is, and the run opens.
void StartManager::OnWhiteShine(WhiteShineMax&) {
    Player& hero = *Player::self;
    if (!hero.movie)
        return;
    if (std::exchange(hero.needShowHightestEffect, false)) {
        hero.modelControl->HideWeaponEnchantEffect();
        hero.modelControl->SetWeaponId(GameDataManager::getVali(G_DataType::Weapon_Index));
    }
    hero.movie->Reset();
    hero.movie->node().destroy();
    hero.movie = nullptr;
    if (startCamera)
        startCamera->node().setActive(true);
    StartAction();
    ObjectPool::self->SaveBossMovie();
}

void StartManager::beginWay() {
    if (const Ref<OpeningCamera> way = startCamera->node().componentAbove<OpeningCamera>())
        way->begin();
}

void StartManager::StartMove() {
    isRunStop = false;
    beginWay();
    ModelControl& model = *Player::self->modelControl;
    if (Player::self->CharacterIndex == 4 && model.weaponTier() == 2 && model.selectedName.size() > 1)
        return model.PlayAnimation(model.selectedName[1]);  // his best weapon is too long for the usual pose
    model.PlaySelected();
}

// The camera's view widens as he gathers speed.
float StartManager::heroSpeed(float dt) {
    if (isRunStop)
        return 0;
    if (startCamera)
        startCamera->widenTo(mix(startCamera->fieldOfView, OPENING_VIEW, dt * OPENING_RATE));
    return Player::self->moves->gatherSpeed(dt);
}

void StartManager::StartGame() {
    Player& hero = *Player::self;
    LevelManager& level = *LevelManager::self;
    clips->stop();
    startCamera->depth = BEHIND;
    startCamera->node().setActive(false);
    startAnimation = false;
    if (hero.shadow)
        hero.shadow->setActive(true);
    if (follow)
        follow->setActive(true);
    showFollowCamera(true);

    GameConfig::gameInterface->ShowGameRunPanel();
    GameConfig::gameInterface->ShowBusPrompt(false);
    if (level.IsProtectedLevel())
        level.StartCountdown();
    if (hero.schoolBus && hero.schoolBus->blood && !level.IsQTEBossLevel())
        hero.schoolBus->blood->setActive(true);
    if (hero.waveDefend)
        hero.waveDefend->destroy();
    if (level.IsWaveDefendLevel())
        hero.waveDefend = hero.node().add<WaveDefend>();
    if (level.IsRewardLevel())
        hero.SetCountdown(REWARD_COUNT_IN);
    giveWing();
}

// A rush wing would carry him past what some levels want of him, and past a lesson.
void StartManager::giveWing() {
    Player& hero = *Player::self;
    const LevelManager& level = *LevelManager::self;
    const auto wing = WingType(max(RoleConfig::getWakeupID(idOf(HeroIndex(hero.CharacterIndex))), 0));
    const bool mayRush =
        ObjectPool::self->isWingEffect && !level.IsDefendLevelAll() && !level.hasBus() && !level.IsSpringBossLevel() && !level.IsChastLevel();
    if (hero.modelControl->wingAni && (wing != WING_RUSH || mayRush))
        hero.wingControl->SetWingType(wing, float(GameConfig::gameInterface->GetWingValue()));
}

void StartManager::describe(Description<StartManager>& d) {
    FIELDS(d, defaultName, protectedName, startCamera, follow);
    MESSAGES(d, StartMove, StartGame);
}
