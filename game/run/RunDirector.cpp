#include "game/run/RunDirector.h"
#include "engine/scene/Description.h"
#include "engine/sound/AudioSource.h"
#include "game/core/GameDataManager.h"
#include "game/enemies/EnemyRunState.h"
#include "game/enemies/bosses/BossManager.h"
#include "game/enemies/bosses/SpringBossMovie.h"
#include "game/run/LevelManager.h"
#include "game/run/PlayerTriggers.h"
#include "game/run/StartManager.h"
#include "game/run/lessons/StoryManager.h"
#include "game/run/lessons/TutorialManager.h"
#include "game/run/road/MapObstructManager.h"
#include "game/run/road/RoadManager.h"
#include "game/runner/AirCross.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GuideSign.h"
#include "game/runner/NewRunEvent.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAccelerate.h"
#include "game/runner/PlayerModel.h"
#include "game/runner/PlayerMoves.h"
#include "game/runner/PlayerNavi.h"
#include "game/runner/WaveDefend.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/company/Chase.h"
#include "game/runner/company/FollowMan.h"
#include "game/runner/company/SchoolBus.h"
#include "game/runner/fight/RunBoss.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/pets/PetCoinManager.h"
#include "game/runner/pets/PetFailed.h"
#include "game/runner/skills/SkillManager.h"
#include "game/track/pickups/CoinCreated.h"

void RunDirector::created() {
    hero().tutorialManager = node().component<TutorialManager>();
    if (!node().component<PlayerTriggers>())
        node().add<PlayerTriggers>();
    GameEventDispatcher::addListener(this, &RunDirector::onNewRun);
}

void RunDirector::onNewRun(NewRunEvent&) {
    Player& h = hero();
    h.tutorialManager->Reset();
    h.storyManager = StoryManager::self;
    h.storyManager->Reset();
    BossManager::self->Reset();
    EnemyRunState::self->Reset();
    MapObstructManager::self->Reset();
    CoinCreated::Reset();
}

// --- The fixed step ---

void RunDirector::fixedStep(float dt) {
    Player& h = hero();
    if (!h.modelControl)
        return;
    h.modelControl->ShowWing(h.needShowHightestEffect);
    keepMusic();
    if (h.movie)
        return h.movie->Logic(dt);
    if (h.schoolBus)
        h.schoolBus->Logic(dt);
    if (h.boss)
        h.boss->Logic(dt);
    const bool frozen = h.CheckGameUIPause() || h.isGameSuccess;
    freeze(frozen);
    if (frozen) {
        h.m_gestureId = Gesture::none;
        return;
    }
    if (h.waveDefend)
        h.waveDefend->Logic(dt);
    if (h.followMan)
        h.followMan->Logic(dt);
    const bool paused = h.CheckGamePause();
    if (!paused) {
        h.skillManager->Logic(dt);
        h.modelControl->HurtLogic(dt);
        h.petFailed->Logic(dt);
    }
    if (openingHolds())
        return;
    h.figure->hideFinishedEffects();
    countSafeTime(dt);
    if (paused || h.superSkillStatus > 0)
        standStill(dt);
    else {
        countRun(dt);
        move(dt);
        const bool busy = h.isFlyAir || h.isShowWinCamera || h.isShowSkillCamera || h.skillManager->IsPlayingSkill() || h.isBossStop;
        h.moves->idleAction(dt, !StartManager::self->startAnimation && !busy);
        follow(dt);
    }
    h.m_gestureId = Gesture::none;
}

// The clips of the hero and his companion.
void RunDirector::freeze(bool frozen) {
    const auto set = [frozen](ModelControl& figure) { frozen ? figure.PauseAnimation() : figure.ResumeAnimation(); };
    set(*hero().modelControl);
    if (hero().followMan)
        set(*hero().followMan->modelControl);
}
void RunDirector::standStill(float dt) {
    follow(dt);
    Player& h = hero();
    h.curSpeed = 0;
    if (h.superSkillStatus > 0 && !h.modelControl->isPlaying())
        h.modelControl->playRun();
}

// He sets out when his entrance pose has ended, unless the opening holds him longer.
bool RunDirector::openingHolds() {
    const StartManager& opening = *StartManager::self;
    if (opening.startAnimation) {
        const ModelControl& figure = *hero().modelControl;
        const std::vector<std::string>& poses = figure.selectedName;
        const bool specialPose = hero().CharacterIndex == 4 && poses.size() > 1 && figure.isPlaying(poses[1]);
        if (specialPose || figure.isPlaying(figure.of(poses)) || opening.isRunStop)
            return true;
    }
    return opening.isMainMenu;
}
void RunDirector::keepMusic() {
    const Ref<AudioSource> music = hero().backgroundSound;
    if (music && !hero().isRestart && !music->isPlaying() && GameConfig::gameInterface->IsOpenMusic())
        music->play();
}
void RunDirector::countSafeTime(float dt) {
    float& left = hero().safeTime;
    if (left <= 0)
        return;
    left -= dt;
    if (left <= 0)
        RoadManager::self->ShowAllRoadsSafe();
}
void RunDirector::countRun(float dt) {
    Player& h = hero();
    if (h.countdown > 0) {
        h.countdown -= dt;
        if (h.countdown <= 0)
            level().StartCountdown();
    }
    if (!RoadManager::self->isPlayerProtect)
        GameDataManager::dynamicData().RunTime += dt;
    LevelManager::self->Logic(dt);
    h.playerAccelerate->Logic(dt);
    h.guideSign->Logic(dt);
    h.petCoinManager->Logic(dt);
    if (h.chase)
        h.chase->Logic(dt);
}
void RunDirector::move(float dt) {
    Player& h = hero();
    if (h.autoNavigation) {
        h.navi->NaviRun(dt);
        h.calcMotion();
    } else if (h.isFlyStop) {
        h.moves->shiftLanes(dt);
        h.naviShift += h.curShiftDistance;
        const Point before = h.node().worldPosition();
        h.airCross->Logic(dt);
        h.curSpeed = dot(h.node().ahead(), h.node().worldPosition() - before);
        h.calcMotion();
    } else {
        StartManager& opening = *StartManager::self;
        h.moves->NormalRun(dt, opening.startAnimation ? opening.heroSpeed(dt) : h.moves->forwardSpeed(dt));
    }
}
void RunDirector::follow(float dt) {
    if (smoothfollow::self)
        smoothfollow::self->UpdateFollow(dt);
}

void RunDirector::describe(Description<RunDirector>& d) { d.plain(); }
