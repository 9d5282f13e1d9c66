#include "game/boot/drive/RunWatch.h"
#include "engine/draw/Camera.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Stage.h"
#include "engine/world/Volume.h"
#include "game/run/LevelManager.h"
#include "game/run_screens/qte/BossBattleManager.h"
#include "game/run_screens/qte/BossHit.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/company/SchoolBus.h"
#include "game/runner/fight/RunBoss.h"
#include "game/track/Hazard.h"
#include <utility>

static constexpr float STEERS_AHEAD = 1.5f;  // seconds: what lies nearer keeps the player busy

// The camera shows something else than the run, or a boss is falling.
static bool inScene(const Player& hero) {
    const smoothfollow& camera = *smoothfollow::self;
    const Ref<ClipPlayer> clip = camera.startCamera->node().component<ClipPlayer>();
    return hero.isWaveCameraMove || hero.superSkillStatus != 0 || !camera.startCamera->node().active() || (clip && clip->isPlaying())
           || camera.isForestBossDead;
}

static bool hasWork(const Player& hero) {
    if (Swiped::nearest() || (BossBattleManager::instance && BossBattleManager::instance->nextTarget()))
        return true;
    const double here = hero.node().worldPosition().z, seen = here + STEERS_AHEAD * hero.curSpeed / Stage::FIXED_STEP;
    bool found = false;
    const auto consider = [&](const Hazard& hazard) {
        const Ref<Volume> volume = hazard.node().component<Volume>();
        found |= volume && hazard.pass() != Hazard::Pass::Anyhow && volume->high().z > here && volume->low().z < seen;
    };
    Stage::current().root().eachBelow<Hazard>(consider, false);
    return found;
}

float RunWatch::heartsLost() const { return max(float(lost), ofBus); }

void RunWatch::step(const Player& hero, double now) {
    const double passed = last < 0 ? 0 : now - last;
    const int left = hero.m_playerState == PlayerState::dead ? 0 : hero.attribute->CurHp();  // a broken bridge takes all at once
    if (last >= 0)
        lost += max(hearts - left, 0);
    hearts = left;
    last = now;
    if (hero.schoolBus && LevelManager::self->hasBus()) {
        const int health = GameConfig::gameInterface->GetBloodValue(*hero.schoolBus->blood);
        ofBus = (1 - float(health) / float(hero.schoolBus->maxHp)) * float(hero.attribute->MaxHp());
    }
    if (hero.CheckGamePause())
        return;
    countMoves(hero);
    if (!inScene(hero)) {
        const bool works = hasWork(hero);
        watched += passed;
        busy += works ? passed : 0;
        waiting = works ? 0 : waiting + passed;
        waitingAtBoss = works ? 0 : waitingAtBoss + passed;
        longestWait = max(longestWait, waiting);
    }
    stepBoss(hero, passed);
}

void RunWatch::countMoves(const Player& hero) {
    const auto begun = [](bool& was, bool now) { return !std::exchange(was, now) && now; };
    moves += begun(shifting, hero.ShowShiftAnimation()) + begun(jumping, hero.doingJump) + begun(sliding, hero.downLastTime > 0)
             + begun(striking, hero.doingAttack);
}

void RunWatch::stepBoss(const Player& hero, double passed) {
    const bool fights = hero.boss && hero.boss->node().active();
    if (!fights || boss != hero.boss)
        ofBoss = waitingAtBoss = 0;
    boss = hero.boss;
    if (!fights)
        return;
    longestBoss = max(longestBoss, ofBoss += passed);
    longestWaitAtBoss = max(longestWaitAtBoss, waitingAtBoss);
}
