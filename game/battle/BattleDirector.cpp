#include "game/battle/BattleDirector.h"
#include "engine/draw/Camera.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Model.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Shake.h"
#include "game/battle/BattlePlayer.h"
#include "game/battle/PVEBoss.h"
#include "game/battle/PVECameraFollow.h"
#include "game/battle/rules/BattleEvents.h"
#include "game/core/GameEventDispatcher.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/pets/PetControl.h"
#include <utility>

static constexpr float ENTRANCE = 1.3f, TURNING = 0.55f;   // seconds in front of the heroes, then on the way round them
static constexpr float CLOSE_UP = 0.42f;                   // over just before the skill hits
static constexpr float SINKING = 2;                        // the boss's, before the camera turns to the winners
static constexpr float FROM_THE_LEFT = -36;                // degrees; a close-up looks from outside, past the others
static constexpr const char* SECOND_SKILL = "from_above";  // the close-up's clip for it
static constexpr float TILT_RATE = 3;                      // a second
static constexpr float DRIFTS = 6;                         // seconds; then the result screens cover the scene
static constexpr float FLASH = 0.4f, FLASH_FADE = 3.5f;
static constexpr int HEAVY_HIT = 14;  // takes at least one such part of the boss's blood
static constexpr Vec3 HEAVY_SHAKE{3, 3, 0};
static constexpr Vec3 JOLT{8, 3, 0};  // the boss's, at a cut

void BattleDirector::created() {
    GameEventDispatcher::addListener(this, &BattleDirector::OnAttack);
    GameEventDispatcher::addListener(this, &BattleDirector::OnBlood);
    GameEventDispatcher::addListener(this, &BattleDirector::OnResult);
}

void BattleDirector::frameStep(float dt) {
    age += dt;
    const BattleShot& now = shot();
    shotAge = &now == std::exchange(lastShot, &now) ? shotAge + dt : 0;
    const Vec3 offset = now.offset + now.drift * min(shotAge, DRIFTS);
    follow->SetTargetAttribute(offset.x, offset.y, offset.z);
    follow->hegihtAdd = mix(follow->hegihtAdd, now.looksAt, min(TILT_RATE * dt, 1.0f));
    if (const PVEBoss& king = *PVEBoss::instance; horn->active() && king.curHp < king.maxHp / 2)
        breakHorn();
    boss->flash.a = max(boss->flash.a - FLASH_FADE * dt, 0.0f);
}

const BattleShot& BattleDirector::shot() const {
    const BattlePVEManager& battle = *BattlePVEManager::self;
    if (age < ENTRANCE + TURNING)
        return age < ENTRANCE ? entrance : turning;
    if (isWon)
        return age < wonSince + TURNING ? turning : victory;
    if (battle.isGameEnd && !battle.isWin())
        return defeat;
    if (battle.isGameEnd || battle.events().empty() || battle.events().front() != FightEventList::BOSS_ATTACK)
        return fight;
    return battle.attackedRoleSide == BossAttackSide::左边 ? leftAttack : rightAttack;
}

void BattleDirector::OnAttack(ArenaAttackEvent& event) {
    using enum EAttackType;
    if (event.eType == 攻击_普通)
        showCut();
    else if (event.eType >= 技能_角色1技能1 && event.eType <= 技能_宠物2技能)
        showSkill(event.eType);
}

void BattleDirector::showCut() {
    boss->flash.a = FLASH;
    Shake::position(boss->node(), JOLT, 0.25f);
}

void BattleDirector::showSkill(EAttackType skill) {
    using enum EAttackType;
    const bool isPet = skill >= 技能_宠物1技能;
    const BattlePlayer& hero = *BattlePVEManager::self->battlePlayer.at(isPet ? skill == 技能_宠物2技能 : skill >= 技能_角色2技能1);
    ModelControl& figure = *hero.modelControl;
    const std::string& stand = figure.of(figure.standName);
    if (isPet ? !hero.petControl : !figure.isPlaying(stand))  // he is away on his turn
        return;
    if (!isPet)
        figure.PlayAndQueue(figure.skillName, stand);
    closeUp->setLocalScale(isPet ? 0.7f : 1);
    closeUp->setLocalDegrees({0, hero.node().localPosition().x < 0 ? FROM_THE_LEFT : 0, 0});
    closeUp->setWorldPosition((isPet ? hero.petControl->node() : hero.node()).worldPosition());
    closeUp->setActive(false);
    closeUp->setActive(true);
    if (!isPet && (skill == 技能_角色1技能2 || skill == 技能_角色2技能2))
        closeUp->componentBelow<Camera>()->node().component<ClipPlayer>()->play(SECOND_SKILL);
    cancel(&BattleDirector::endCloseUp);
    after(CLOSE_UP, &BattleDirector::endCloseUp);
}

void BattleDirector::endCloseUp() { closeUp->setActive(false); }

void BattleDirector::OnBlood(ArenaBloodEvent& event) {
    if (event.eCamp == EArenaData::ARENA_阵营_敌方)
        showHit(event.nBlood);
    else if (event.eCamp == EArenaData::ARENA_类型_初始血量 && BattlePVEManager::self->isGameEnd)
        showRevival(event.chooseSide - 1);
}

void BattleDirector::showHit(int blood) {
    boss->flash.a = FLASH;
    if (blood < PVEBoss::instance->maxHp / HEAVY_HIT)
        return;
    impact->setActive(false);
    impact->setActive(true);
    Shake::position(PVEBoss::instance->camera3D->node(), HEAVY_SHAKE, 0.3f);
}

void BattleDirector::breakHorn() {
    horn->setActive(false);
    hornBreaks->setActive(true);
}

void BattleDirector::showRevival(int slot) { Templates::current().copy(revival, BattlePVEManager::self->battlePlayer.at(slot)->node()); }

void BattleDirector::OnResult(PVEUIEvent& event) {
    if (event.message == PVEUIEvent::OVER && BattlePVEManager::self->isWin())
        after(SINKING, &BattleDirector::turnToWinners);
}

void BattleDirector::turnToWinners() {
    isWon = PVEBoss::instance->curHp == 0;  // a developer's command may win while he stands
    wonSince = age;
    after(TURNING, &BattleDirector::cheer);
}

void BattleDirector::cheer() {
    for (const Ref<BattlePlayer>& hero : BattlePVEManager::self->battlePlayer)
        if (ModelControl& figure = *hero->modelControl; hero->isPresent() && !hero->isSelfDead) {
            figure.PlayAndQueue(figure.winName, figure.of(figure.selectedName));  // until the chest comes
            figure.ani->queue(figure.of(figure.standName));
        }
}

void BattleShot::describe(Description<BattleShot>& d) { FIELDS(d, offset, looksAt, drift); }
void BattleDirector::describe(Description<BattleDirector>& d) {
    FIELDS(d, follow, closeUp, boss, impact, horn, hornBreaks, entrance, turning, fight, leftAttack, rightAttack, victory, defeat, revival);
}
