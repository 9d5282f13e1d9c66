#include "game/boot/drive/FightWatch.h"
#include "engine/draw/Camera.h"
#include "engine/draw/ClipPlayer.h"
#include "game/enemies/bosses/RunBoss.h"
#include "game/run/GameConfig.h"
#include "game/run/LevelManager.h"
#include "game/run/cameras/smoothfollow.h"
#include "game/run/hero/Hero.h"
#include "game/run/hero/PlayerAttribute.h"
#include "game/run_screens/qte/BossBattleManager.h"
#include "game/run_screens/qte/BossHit.h"
#include "game/track/SchoolBus.h"

// The camera shows something else than the fight, or the boss is falling.
static bool inScene() {
    const smoothfollow& camera = *smoothfollow::self;
    return !camera.startCamera->node().active() || camera.startCamera->node().component<ClipPlayer>()->isPlaying() || camera.isForestBossDead;
}

static bool hasWork() { return Swiped::nearest(false) || (BossBattleManager::instance && BossBattleManager::instance->nextTarget()); }

float FightWatch::heartsLost() const { return max(float(lost), ofBus); }

void FightWatch::step(const Hero& hero, double now) {
    const int left = hero.attribute->CurHp();
    if (last >= 0) {
        lost += max(hearts - left, 0);
        watchBoss(hero, now - last);
    }
    if (hero.schoolBus && LevelManager::self->hasBus()) {
        const int health = GameConfig::gameInterface->GetBloodValue(*hero.schoolBus->blood);
        ofBus = (1 - float(health) / float(hero.schoolBus->maxHp)) * float(hero.attribute->MaxHp());
    }
    hearts = left;
    last = now;
}

void FightWatch::watchBoss(const Hero& hero, double passed) {
    if (!hero.boss || !hero.boss->node().active() || hero.CheckGamePause())
        return;
    if (boss != hero.boss)
        ofBoss = waiting = 0;
    boss = hero.boss;
    longestBoss = max(longestBoss, ofBoss += passed);
    if (inScene())
        return;
    waiting = hasWork() ? 0 : waiting + passed;
    longestWait = max(longestWait, waiting);
}
