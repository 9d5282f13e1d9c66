#include "game/enemies/bosses/SpringBossMovie.h"
#include "engine/draw/Camera.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/cameras/LookAtTarget.h"
#include "game/runner/figure/ModelControl.h"

static constexpr float STAGE_AHEAD = 90;  // of where the hero starts

static ModelControl& heroFigure() { return *Hero::self->modelControl; }

void SpringBossMovie::Initalization() {
    curState = STATE_ACTION;
    const Node& hero = Hero::self->node();
    node().setWorldPosition(hero.worldPosition() + hero.ahead() * STAGE_AHEAD);
    node().setWorldTurn(Turn::towards(-hero.ahead()));
    cues.start(bossAni->restart(actionName), bossActionEffect.totalFrame);
    heroFigure().pose(playerQteName);
    heroFigure().node().setWorldPosition(playerPos->worldPosition());
    mountCamera(cameraActionAni->node());
    cameraActionAni->restart(cameraActionAni->defaultState()->name);
}

void SpringBossMovie::mountCamera(Node& rig) {
    rig.setActive(true);
    camera->node().setParent(rig);
    camera->node().setLocalPosition({});
    camera->node().setActive(true);
}

void SpringBossMovie::Logic(float) {
    if (curState == STATE_ACTION) {
        cues.showEffect(bossActionEffect.actionEffectInfo, allEffects);
        cues.playSound(bossActionEffect.soundKeyFrame, bossActionEffect.soundId);
        if (!bossAni->isPlaying())
            startQte();
    } else if (curState == STATE_QTE) {
        if (cues.nextBlow(bossAttackKeyFrme))
            heroFigure().HitSound();
        cues.showEffect(qteEffectInfo, allEffects);
        cues.playSound(soundKeyFrame, soundId);
        if (!bossAni->isPlaying())
            startStand();
    }
}

void SpringBossMovie::startQte() {
    curState = STATE_QTE;
    cues.start(bossAni->restart(qteName), qteTotalFrame);
    heroFigure().PlayNianBossQte(playerQteName);
    mountCamera(cameraQteAni->node());
    cameraActionAni->node().setActive(false);
    cameraQteAni->restart(cameraQteAni->defaultState()->name);
}

void SpringBossMovie::startStand() {
    curState = STATE_STAND;
    mountCamera(*cameraQteAni->node().parent());
    cameraQteAni->node().setActive(false);
    if (const Ref<LookAtTarget> aim = camera->node().component<LookAtTarget>())
        aim->switchOn(false);
    camera->node().setLocalPosition(endCameraPosition);
    camera->node().setLocalDegrees(endCameraRotation);
    camera->layers &= ~(1u << Hero::self->node().layer());
    bossAni->restart(standName);
    heroFigure().pose(playerQteName);
    heroFigure().node().setLayer(Hero::self->node().layer());
    GameConfig::gameInterface->ShowWhiteScreen();
}

void SpringBossMovie::Reset() {
    heroFigure().node().setLocalPosition({});
    heroFigure().SetPlayQteSpeed(playerQteName, 1);
}

void SpringBossMovie::describe(Description<SpringBossMovie>& d) {
    FIELDS(d, actionName, qteName, standName, playerQteName, bossAni, cameraActionAni, cameraQteAni, camera, playerPos, allEffects, bossActionEffect,
           qteTotalFrame, bossAttackKeyFrme, soundKeyFrame, soundId, qteEffectInfo, endCameraPosition, endCameraRotation);
}
