#pragma once
#include "game/enemies/bosses/ClipCues.h"
#include "game/enemies/bosses/MinionWave.h"
#include "game/enemies/bosses/QteBoss.h"

// The holiday boss. After its entrance and a first exchange of blows, waves of minions take turns with spells of
// dizziness in which a finger hurts it. It turns angry at certain health values, and near its end it is fought in
// quick-time events. Its health belongs to the activity, which hears of every hit.
class SpringBoss : public QteBoss {
public:
    enum State { STATE_NONE, STATE_ACTION, STATE_QTE, STATE_FAILED, STATE_CALL, STATE_DEAD, STATE_STAND, STATE_DIZZY };
    float firecrackerTime = 5;  // seconds that one burns

    void Initalization(Ref<Node> enemyGroup);  // the fight begins; the group's children are the minions' places
    void Restart() override;
    void Revive() override { ResetLastQTE(); }
    void ResetLastQTE();
    void Account() override;
    void OnSkillHurt() override;
    void OnTouchHurt();
    void OnSwipe(bool isLeft, Point place) override;
    float LightingFirecracker() override;
    void EndFirecracker() override { firecracker->setActive(false); }
    bool CheckDead() const override { return curLastHp < 1; }  // also before the fight
    bool CheckTutorialStart() const override { return isTutorialStart; }
    Ref<Node> GetBossCameraTrans() const;  // the camera of its present scene, or null
    State state() const { return curState; }
    void disabled() override { EndFirecracker(); }
    static void describe(Description<SpringBoss>& d);

private:
    void step(float dt) override;
    void failQte() override { SetState(STATE_FAILED); }
    void SetState(State state);
    void stepState(float dt);
    void rest(float dt);
    void stepWave(float dt);
    void stepCall();
    void closeQte();

    // Cut scenes, in SpringBossScenes.cpp
    void startAction();
    void stepAction();
    void startQte();
    void playQteCues();
    void sendNextQte();
    void endQte();
    void startFailure();
    void stepFailure();
    void stepDeath();
    void setInQte(bool inQte);

    // Dizziness and health
    void stepDizzy(float dt);
    void endTutorial();
    void burnFirecracker(float dt);
    void OnHurt();  // a blow of a cut scene
    void ChangeBossHp(int attack);
    void turnAngry();

    // Set in the template
    std::string actionName, playerActionName, failedName, playerFailedName, callName, deadName, standName, dizzyName, hurtName;
    int firecrackerLostBlood = 0, skillLostBlood = 0;
    std::vector<float> firecrackerKeyTime, firecrackerSoundTime;  // seconds after it is lit
    float delay = 1;                                              // seconds of calm before a wave and before a dizzy spell
    float multiple = 1;                                           // of the hero's blows in a quick-time event
    float dizzyTime = 4, callInterval = 0.5f;
    int bossCallTimer = 0;  // calls in a wave; 0: as many as fit
    Ref<ClipPlayer> cameraActionAni, cameraFailedAni, cameraDeadAni;
    std::vector<Ref<ClipPlayer>> cameraQteAni;
    Ref<Node> bossCollider, normalAttack, firecracker;
    std::vector<Ref<Node>> allEffects;
    BossActionEffect bossActionEffect;
    std::vector<BossQTEInfo> qteInfo;  // 0 is the first exchange, 1 the finishing one
    std::vector<int> qteId;            // the entries that take turns near its end

    State curState = STATE_NONE, preState = STATE_NONE;
    float curAniTime = 0, totalAniTime = 0;
    int curLastHp = 0, lostBloodAll = 0;
    std::vector<int> vecAngryHP;
    std::size_t posAngryHP = 0;

    ClipCues cues;
    const BossQTEInfo* curQTEInfo = nullptr;
    const QTEGroup* curQTEGroup = nullptr;
    std::size_t qteCount = 0, curQteId = 0, curQteIndex = 0;
    bool firstQte = true, bHasPassedFirstQTE = false, bCanStartLastQTE = false, bHasStartLastQTE = false, bIsAngryInQTE = false;
    bool isPlayDead = false;

    MinionWave wave;
    bool isEnemyAppear = false;  // a wave is due or under way
    float curDelay = 0;
    int bossCallCount = 0;

    float curDizzyTime = 0;
    bool isDizzyState = false;  // it is still sinking into its dizzy pose
    bool isTutorial = false, isTutorialTouch = false, isTutorialStart = false;
    std::size_t firecrackerIndex = 0, firecrackerSoundIndex = 0;
};
