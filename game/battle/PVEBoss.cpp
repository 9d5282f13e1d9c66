#include "game/battle/PVEBoss.h"
#include "engine/base/Random.h"
#include "engine/draw/Camera.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Shake.h"
#include "game/battle/BattlePlayer.h"
#include "game/battle/rules/BattleEvents.h"
#include "game/battle_screens/UIPVEGameRun.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/sounds/PVEMusicManager.h"

using enum BossPveType;

static constexpr int skillEffectCount = 7;                            // bursts of one skill
static constexpr float BURST_LIFE = 3, SKILL_ECHO = 3, FADE = 3.65f;  // seconds: of a burst; from a skill's hit to its end; of his death
static constexpr float RISE = 0.3f;                                   // seconds from the end of a clip to his stand
static constexpr Vec3 BLOW_PLACE[] = {{-35, 25, -90}, {0, 17, -90}};  // where a landed attack shows, by side
static constexpr Vec3 BACKGROUND_SHAKE{-1, 1, 1}, BLOW_SHAKE{-10, 10, 10}, SKILL_SHAKE{10, 10, 10};
static constexpr int LEFT_FOR_TAPS = 10'000;  // his blood after the skill of the teaching battle

static BattlePVEManager& battle() { return *BattlePVEManager::self; }
static float within(Vec2 range) { return Random::current().range(range.x, range.y); }
static void play(SoundClip PVEMusicManager::* sound) { PVEMusicManager::instance->PlayEffect((*PVEMusicManager::instance).*sound); }

void PVEBoss::created() {
    instance = this;
    isTeachFristEnterPVEUI = BattleSetup::isTaught();
    bossDeadEffect->setActive(false);
    forbidTaps();
}

void PVEBoss::SetAngryState() {
    const int anger = battle().fightCount;
    StandByAngryState = anger == 0 ? AniName_Stand : AniName_Stand2;
    SetState(anger == 0 ? STATE_STAND : STATE_STAND2);
    AngryEffectActive(angryStateEffect1, anger == 1);
    AngryEffectActive(angryStateEffect2, anger > 1);
}

void PVEBoss::AngryEffectActive(const std::vector<Ref<Node>>& objs, bool active) {
    for (const Ref<Node>& effect : objs)
        effect->setActive(active);
}

void PVEBoss::SetFingerCollider(bool isActive) { NormalFingerCollider->setActive(isActive); }

void PVEBoss::forbidTaps() {
    TeachFingerGroup->setActive(false);
    SetFingerCollider(false);
}

// A routine left over from his last event would end an event of the new queue, or add a second attack to it.
void PVEBoss::fightOn() {
    endRoutines("QTEFinishSet");
    endRoutines("BossSkillAttackMainLogic");
    cancel(&PVEBoss::AttackLogicStart);
    AttackLogicStart();
    SetFingerCollider(true);
}

// --- Clips ---

float PVEBoss::SetState(BossPveType state) {
    const auto once = [this](const std::string& clip, SoundClip PVEMusicManager::* sound = nullptr, bool thenStands = true) {
        PlayAnimation(clip, 1, thenStands);
        if (sound)
            play(sound);
        return bossAni->length(clip);
    };
    const auto slowly = [this](const std::string& clip) {
        SlowQTEAni(clip);
        return bossAni->length(clip);
    };
    switch (state) {
    case STATE_STAND: return once(AniName_Stand);
    case STATE_STAND2: return once(AniName_Stand2);
    case STATE_QTE1START: return slowly(AniName_LeftAttack_Start);
    case STATE_QTE1SUCCESS: return once(AniName_LeftAttack_Success);
    case STATE_QTE1FAIL: return once(AniName_LeftAttack_Fail, &PVEMusicManager::pveBossHurt);
    case STATE_QTE2START: return slowly(AniName_RightAttack_Start);
    case STATE_QTE2SUCCESS: return once(AniName_RightAttack_Success);
    case STATE_QTE2FAIL: return once(AniName_RightAttack_Fail, &PVEMusicManager::pveBossHurt);
    case STATE_HURT: return once(AniName_Hurt, &PVEMusicManager::pveBossHurt);
    case STATE_SKILLATTACK: return once(AniName_SkillAttack, &PVEMusicManager::pveBossSkill);
    case STATE_DEAD: return once(AniName_Dead, &PVEMusicManager::pveGamePlayerWin, false);
    case STATE_LAUGH: return once(AniName_Laugh, &PVEMusicManager::pveGamePlayerDefeat);
    }
    return 0;
}

void PVEBoss::PlayAnimation(const std::string& name, float speed, bool isNeedQueuedStand) {
    bossAniState = bossAni->restart(name, speed);
    if (isNeedQueuedStand)
        bossAni->queue(StandByAngryState, RISE);
    for (Node& effect : clipEffects->children()) {
        effect.setActive(false);
        effect.setActive(effect.name == name);
    }
}

void PVEBoss::ResetBossAniSpeed() {
    if (bossAniState)
        bossAniState->speed = 1;
}
void PVEBoss::PauseBossAni() {
    if (bossAniState)
        bossAniState->speed = 0;
}

void PVEBoss::shakeCameras(Vec3 amount, float seconds) {
    Shake::position(cameraBG->node(), BACKGROUND_SHAKE, seconds);
    Shake::position(camera3D->node(), amount, seconds);
}

// --- His attack ---

void PVEBoss::AttackLogicStart() { battle().AddEventAtIndex(FightEventList::BOSS_ATTACK); }
void PVEBoss::SetThisEventEnd() { battle().GetEventFinish(); }

void PVEBoss::BossAttackLogic() {
    if (curHp <= 0)
        return;
    int side = 0;
    if (battle().backRoleCount() >= 2) {
        side = Random::current().range(0, 2);
        if (battle().battlePlayer.at(side)->isSelfDead)
            side = 1 - side;
    }
    battle().attackedRoleSide = myRandomSide = BossAttackSide(side);
    SetState(side == 0 ? STATE_QTE1START : STATE_QTE2START);
}

void PVEBoss::SlowQTEAni(const std::string& AniName) {
    PlayAnimation(AniName, qteSpeed, false);
    const float windUp = bossAni->length(AniName) / qteSpeed;
    after(windUp, &PVEBoss::SendQTEMsg);
    after(windUp, &PVEBoss::StopBossQTEAni);
    battle().PlayQTE(qteSpeed);
}

void PVEBoss::SendQTEMsg() { GameEventDispatcher::dispatcherEvent(BeginQTE(1, int(myRandomSide))); }

void PVEBoss::StopBossQTEAni() {
    PauseBossAni();
    battle().StopQtePlayer();
}

void PVEBoss::QTEResultLogic(bool result, BossAttackSide side) {
    ResetBossAniSpeed();
    const bool left = side == BossAttackSide::左边;
    if (!result) {
        Templates::current().copy(effect_Boss, node())->setLocalPosition(BLOW_PLACE[!left]);
        shakeCameras(BLOW_SHAKE, 0.5f);
    }
    run(QTEFinishSet(result ? SetState(left ? STATE_QTE1FAIL : STATE_QTE2FAIL) : SetState(left ? STATE_QTE1SUCCESS : STATE_QTE2SUCCESS)));
    changeAttack(side);
}

void PVEBoss::changeAttack(BossAttackSide side) {
    const bool left = side == BossAttackSide::左边;
    std::vector<std::string>& other = left ? otherLeftAttack : otherRightAttack;
    std::swap(left ? AniName_LeftAttack_Start : AniName_RightAttack_Start, other.at(0));
    std::swap(left ? AniName_LeftAttack_Success : AniName_RightAttack_Success, other.at(1));
    std::swap(left ? AniName_LeftAttack_Fail : AniName_RightAttack_Fail, other.at(2));
}

Routine PVEBoss::QTEFinishSet(float duration) {
    AWAIT(seconds(duration));
    if (isTeachFristEnterPVEUI)
        after(attackCDTime, &PVEBoss::AttackLogicStart);
    SetThisEventEnd();
}

// --- His skill ---

void PVEBoss::BossSkillAttackLogic(int demage) { run(BossSkillAttackMainLogic(demage, false)); }
void PVEBoss::TeachSkillLogic() { run(BossSkillAttackMainLogic(BattleSetup::TEACHING_DAMAGE, true)); }

Routine PVEBoss::BossSkillAttackMainLogic(int demage, bool isTeaching) {
    AWAIT(seconds(SetState(STATE_SKILLATTACK)));
    battle().BossSkillToPlayers(demage);
    run(ShowBossSkillEffect());
    if (isTeaching)
        co_return;
    AWAIT(seconds(SKILL_ECHO));
    SetThisEventEnd();
}

Ref<Node> PVEBoss::makeBurst() { return Templates::current().copy(bossSkillEffect, *skillEffectContain, false); }

void PVEBoss::LoadBossSkillEffect() {
    instance->bossSkillEffectPool.clear();
    for (int i = 0; i < skillEffectCount; ++i)
        instance->bossSkillEffectPool.push_back(instance->makeBurst());
}

Routine PVEBoss::ShowBossSkillEffect() {
    for (int i = 0; i < skillEffectCount; ++i) {
        if (bossSkillEffectPool.empty())
            bossSkillEffectPool.push_back(makeBurst());
        const Ref<Node> burst = bossSkillEffectPool.front();
        bossSkillEffectPool.erase(bossSkillEffectPool.begin());
        BattlePlayer::NewMethod(*burst, *skillEffectContain, {within(skillEffectPosX), 0, within(skillEffectPoxZ)});
        run(AddSkillEffectToPool(burst));
        AWAIT(seconds(within(skillEffectDelayTime)));
        play(&PVEMusicManager::pveBossEffect);
        if (i == 0)
            shakeCameras(SKILL_SHAKE, 1);
    }
}

Routine PVEBoss::AddSkillEffectToPool(Ref<Node> which) {
    AWAIT(seconds(BURST_LIFE));
    which->setActive(false);
    bossSkillEffectPool.push_back(which);
}

// --- Hits ---

void PVEBoss::ShowFingerHitEffect(Point hitPoint) {
    const Ref<Node> effect = Templates::current().copy(fingerHitEffect, *skillEffectContain, false);
    effect->setWorldPosition(hitPoint);
    effect->setActive(true);
}

void PVEBoss::OnFingerHurt(int demage) {
    if (isStop)
        return;
    SetState(STATE_HURT);
    OnSelfHurt(demage, true);
}

void PVEBoss::SkillBaseLogic(int value) {
    if (isBossDead)  // it was still on its way; flinching would cut his death short
        return OnSelfHurt(value, false);
    const float duration = SetState(STATE_HURT);
    OnSelfHurt(isTeachFristEnterPVEUI ? value : curHp - LEFT_FOR_TAPS, false);
    run(isTeachFristEnterPVEUI ? SkillEndToRemoveEvent(duration) : SetTeachFingerGroupActive(duration));
}

Routine PVEBoss::SkillEndToRemoveEvent(float duration) {
    AWAIT(seconds(duration));
    SetThisEventEnd();
}

Routine PVEBoss::SetTeachFingerGroupActive(float duration) {
    AWAIT(seconds(duration));
    TeachFingerGroup->setActive(true);
    SetFingerCollider(true);
}

void PVEBoss::OnSelfHurt(int value, bool isCrit) {
    GameEventDispatcher::dispatcherEvent(ArenaBloodEvent(EArenaData::ARENA_阵营_敌方, value, isCrit, ArenaBloodEvent::ENEMY));
    curHp = max(curHp - value, 0);
    if (curHp > 0 || std::exchange(isBossDead, true))
        return;
    if (UIPVEGameRun::instance)
        UIPVEGameRun::instance->hideHitFinger();
    run(BossDead());
}

Routine PVEBoss::BossDead() {
    battle().BossDead();
    forbidTaps();
    bossDeadEffect->setActive(true);
    AWAIT(seconds(FADE));
    node().setActive(false);
}

float PVEBoss::GameOver(bool isPlayerWin) {
    if (isPlayerWin)
        return SetState(STATE_DEAD);
    const float laughter = SetState(STATE_LAUGH);
    bossAni->queue(AniName_Laugh, RISE);  // once more, because the result takes a while
    bossAni->queue(StandByAngryState, RISE);
    return laughter;
}

void PVEBoss::describe(Description<PVEBoss>& d) {
    FIELDS(d, camera3D, cameraBG, bossAni, AniName_Stand, AniName_Stand2, AniName_LeftAttack_Start, AniName_LeftAttack_Success,
           AniName_LeftAttack_Fail, AniName_RightAttack_Start, AniName_RightAttack_Success, AniName_RightAttack_Fail, AniName_Hurt, AniName_Dead,
           AniName_Laugh, AniName_SkillAttack, otherLeftAttack, otherRightAttack, clipEffects, angryStateEffect1, angryStateEffect2, bossDeadEffect,
           NormalFingerCollider, TeachFingerGroup, skillEffectContain, bossSkillEffect, fingerHitEffect, effect_Boss, attackCDTime, qteSpeed,
           skillEffectDelayTime, skillEffectPosX, skillEffectPoxZ);
}
