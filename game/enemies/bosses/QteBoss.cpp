#include "game/enemies/bosses/QteBoss.h"
#include "engine/draw/Camera.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/skills/SkillManager.h"
#include "game/runner/skills/SuperSkill.h"
#include <utility>

void QteBoss::created() { GameEventDispatcher::addListener(this, &QteBoss::OnQteResult); }

void QteBoss::Logic(float dt) {
    if (!startGame)
        return;
    if (GameConfig::IsGamePause())
        return PauseAnimation();
    ResumeAnimation();
    step(dt);
}

float QteBoss::play(const std::string& clip) { return ani->restart(clip)->length(); }

// --- Speed ---

// The hero's figure has its own rules for pauses, even while it sits below the boss.
void QteBoss::setClipSpeeds(float speed) {
    node().eachBelow<ClipPlayer>([speed](ClipPlayer& clips) {
        if (!clips.node().componentAbove<ModelControl>())
            clips.setSpeed(speed);
    });
}

void QteBoss::PauseAnimation() {
    if (!std::exchange(isPause, true))
        setClipSpeeds(0);
}

void QteBoss::ResumeAnimation() {
    if (std::exchange(isPause, false))
        setClipSpeeds(curSlowSpeed);
}

void QteBoss::SlowCameraAni(float speed) {
    if (!holdsHero)
        return;
    isSpeedSlowDown = true;
    heroSpeed = curSlowSpeed = speed;
    setClipSpeeds(speed);
    ResumeHeroAction();
}

void QteBoss::endSlowMotion() {
    isSpeedSlowDown = isPause = false;
    heroSpeed = curSlowSpeed = 1;
    setClipSpeeds(1);
    ResumeHeroAction();
}

void QteBoss::ResumeHeroAction() {
    if (holdsHero)
        Player::self->modelControl->SetPlayQteSpeed(heroClip, heroSpeed);
}

void QteBoss::OnQteResult(BossQTEResultEvent& event) {
    if (!isSpeedSlowDown)
        return;
    endSlowMotion();
    if (!event.isSuccess)
        failQte();
}

// --- Scenes ---

static void seatFigure(Node& parent) {
    Node& figure = *Player::self->m_playerContainer;
    figure.setParent(parent);
    figure.setLocalPosition({});
    figure.setLocalTurn({});
}

void QteBoss::holdHero() {
    Player& hero = *Player::self;
    if (hero.superSkillStatus > 0)
        SuperSkill::self->Reset();
    hero.skillManager->Reset();
    hero.modelControl->ResetPlayerHurt();
    holdsHero = hero.isBossStop = true;
    seatFigure(*seat);
    hero.shadow->setActive(false);
    hero.petPoint->setActive(false);
    smoothfollow::self->startCamera->node().setActive(false);
}

void QteBoss::releaseHero() {
    hideRigs();
    if (!holdsHero)
        return;
    endSlowMotion();
    Player& hero = *Player::self;
    holdsHero = hero.isBossStop = false;
    seatFigure(hero.node());
    hero.modelControl->StopPlay();
    hero.shadow->setActive(true);
    hero.petPoint->setActive(true);
    if (!hero.isRestart)  // then the opening's camera is on
        smoothfollow::self->startCamera->node().setActive(true);
}

void QteBoss::playHero(const std::string& clip, float speed) {
    ModelControl& model = *Player::self->modelControl;
    model.SetPlayQteSpeed(heroClip, 1);
    heroClip = clip;
    heroSpeed = speed;
    model.PlayNianBossQte(clip);
    ResumeHeroAction();
}

Ref<ClipState> QteBoss::playRig(ClipPlayer& rig, std::string_view clip) {
    rig.node().setActive(true);
    if (const Ref<Camera> camera = rig.node().componentBelow<Camera>())
        camera->farthest = smoothfollow::self->startCamera->farthest;
    return rig.restart(clip.empty() ? rig.defaultState()->name : clip);
}

void QteBoss::hideRigs() {
    for (Node& rig : rigs->children())
        rig.setActive(false);
}

void QteBoss::describe(Description<QteBoss>& d) { FIELDS(d, ani, seat, rigs); }
