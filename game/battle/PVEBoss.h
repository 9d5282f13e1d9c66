#pragma once
#include "game/battle/BattlePVEManager.h"

class Camera;
class ClipPlayer;
class ClipState;

// Success and failure are the boss's: STATE_QTE1SUCCESS is his left attack landing. QTE2 is the right side.
enum class BossPveType {
    STATE_STAND,
    STATE_STAND2,
    STATE_QTE1START,
    STATE_QTE1SUCCESS,
    STATE_QTE1FAIL,
    STATE_QTE2START,
    STATE_QTE2SUCCESS,
    STATE_QTE2FAIL,
    STATE_HURT,
    STATE_SKILLATTACK,
    STATE_DEAD,
    STATE_LAUGH
};

// The boss of a battle. He never acts on his own: the manager calls him for each of his events, and he reports its end.
// An attack winds up in slow motion and freezes until the player has answered its quick-time event.
class PVEBoss : public Component {
public:
    static inline Ref<PVEBoss> instance;
    Ref<Camera> camera3D;
    int curHp = 0, maxHp = 0;
    bool isStop = false;  // taps don't hurt him while a pet is on offer

    static void LoadBossSkillEffect();
    void SetAngryState();  // his look for the day's fight count
    static void AngryEffectActive(const std::vector<Ref<Node>>& objs, bool active);
    void SetNormalDate(int value) { curHp = maxHp = value; }
    int getLostHP() const { return maxHp - curHp; }
    void SetFingerCollider(bool isActive);
    void forbidTaps();
    void fightOn();  // after the heroes' revival

    // His events
    void AttackLogicStart();  // queues an attack
    void BossAttackLogic();
    void QTEResultLogic(bool result, BossAttackSide side);  // true: the player has won it
    void BossSkillAttackLogic(int demage);
    void TeachSkillLogic();  // this event never ends
    void SetThisEventEnd();
    float GameOver(bool isPlayerWin);  // returns the seconds of his death or his laughter

    // Hits
    void OnFingerHurt(int demage);
    void ShowFingerHitEffect(Point hitPoint);
    void SkillBaseLogic(int value);
    void OnSelfHurt(int value, bool isCrit);

    // Clips
    float SetState(BossPveType state);  // returns the clip's seconds at speed 1
    void PlayAnimation(const std::string& name, float speed, bool isNeedQueuedStand);
    void SlowQTEAni(const std::string& AniName);
    void ResetBossAniSpeed();
    void PauseBossAni();

    void created() override;
    static void describe(Description<PVEBoss>& d);

private:
    void changeAttack(BossAttackSide side);
    void SendQTEMsg();
    void StopBossQTEAni();
    Routine QTEFinishSet(float duration);
    Routine BossSkillAttackMainLogic(int demage, bool isTeaching);
    Routine ShowBossSkillEffect();
    Routine AddSkillEffectToPool(Ref<Node> which);
    Routine SkillEndToRemoveEvent(float duration);
    Routine SetTeachFingerGroupActive(float duration);
    Routine BossDead();
    Ref<Node> makeBurst();
    void shakeCameras(Vec3 amount, float seconds);

    Ref<Camera> cameraBG;
    Ref<ClipPlayer> bossAni;
    std::string AniName_Stand, AniName_Stand2, AniName_LeftAttack_Start, AniName_LeftAttack_Success, AniName_LeftAttack_Fail;
    std::string AniName_RightAttack_Start, AniName_RightAttack_Success, AniName_RightAttack_Fail;
    std::string AniName_Hurt, AniName_Dead, AniName_Laugh, AniName_SkillAttack;
    // The start, success and fail clips of his second attack on that side, which takes turns with the first.
    std::vector<std::string> otherLeftAttack, otherRightAttack;
    Ref<Node> clipEffects;                                        // its children are shown while the clip of their name plays
    std::vector<Ref<Node>> angryStateEffect1, angryStateEffect2;  // in the day's second battle; in all later ones
    Ref<Node> bossDeadEffect, NormalFingerCollider, TeachFingerGroup, skillEffectContain;
    std::string bossSkillEffect, fingerHitEffect, effect_Boss;  // templates; the last two destroy themselves
    float attackCDTime = 5;                                     // seconds from the end of an attack until the next is queued
    float qteSpeed = 0.2f;                                      // of the wind-up
    Vec2 skillEffectDelayTime{0.5f, 1}, skillEffectPosX{-50, 50}, skillEffectPoxZ{-50, 50};  // ranges of the bursts

    std::string StandByAngryState;
    Ref<ClipState> bossAniState;
    std::vector<Ref<Node>> bossSkillEffectPool;
    BossAttackSide myRandomSide = BossAttackSide::左边;
    bool isTeachFristEnterPVEUI = false;  // the teaching battle is behind the player
    bool isBossDead = false;
};
