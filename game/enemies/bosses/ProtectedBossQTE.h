#pragma once
#include "game/basics/LevelAttribute.h"
#include "game/basics/SideValue.h"
#include "game/enemies/bosses/ClipCues.h"
#include "game/enemies/bosses/QteBoss.h"

class BossStone;

// The boss on the roof of the escort bus. It drops in, and then two phases take turns: the hero leaps onto the
// roof and strikes while the player taps targets, and the boss throws stones that a finger has to break. Each
// turn uses a harder group of targets.
class ProtectedBossQTE : public QteBoss {
public:
    enum State { STATE_NONE, STATE_ACTION, STATE_QTE, STATE_DEAD, STATE_DROP, STATE_FAILED, STATE_STAND };
    int maxHp = 1;

    void Initalization();  // the fight begins
    void mount(const LevelEnemyAttribute& record) override { maxHp = record.hitpoint; }
    void dropIn() override { Initalization(); }
    void Reset();  // it ends
    void Restart() override { Reset(); }
    void Revive() override;
    void OnSkillHurt() override { ChangeBossHp(skillLostBlood); }
    void OnMustSkillHurt() override { ChangeBossHp(mustSkillLostBlood); }
    void OnSwipe(bool, Point) override {}  // only its stones can be struck
    State state() const { return curState; }
    static void describe(Description<ProtectedBossQTE>& d);

private:
    void step(float dt) override;
    void failQte() override;
    void SetState(State state);
    void stepState(float dt);
    void rest(float dt);
    void CreateBossCamera();
    void BossCameraStop();
    void playRigs(ClipPlayer& camera, ClipPlayer& target, std::string_view clip);
    void releaseCameras();
    void stepQte();
    void playCues();
    void stepDeath();
    void stepStones(float dt);
    void throwStone();
    void ChangeBossHp(int lost);
    bool passes(const KeyFrame& moment, float dt) const;  // of the present clip, in this step

    // Set in the template
    std::string actionName, qteName, failedName, deadName, dropLeftName, dropRightName, standName;
    float delay = 1, stoneInterval = 0.3f;  // seconds between two phases, and between two stones
    int skillLostBlood = 0, mustSkillLostBlood = 0;
    int qteTotalFrame = 1;
    std::vector<int> qteKeyFrame, bossAttackKeyFrme;  // by QTEConfig::qteId
    std::vector<int> qteEffectKeyFrame, soundKeyFrame;
    SideIntValue handEffectKeyFrame;
    KeyFrame fallSoundKeyFrame, dropLeftKeyFrame, dropRightKeyFrame, hitEffectKeyFrame;
    KeyFrame bossQteKeyFrame;  // of the camera's clip: the boss's own starts there
    Ref<ClipPlayer> bossDeadAni, cameraAni, cameraTargetAni, cameraFailedAni, cameraTargetFailedAni;
    Ref<Node> livingModel, deadModel, stonePoint, hitEffect, bossCollider;
    std::vector<Ref<Node>> qteEffect;
    std::vector<QTEGroup> qteGroup;
    SideIntValue bossStoneCount;  // `max` excluded
    SideFloatValue stoneShift;

    State curState = STATE_NONE;
    float curTime = 0, totalTime = 0;  // in this state; of its clip
    int curHp = 0;
    bool isFalling = false;  // its death clip has begun

    ClipCues cues;
    const QTEGroup* curQTEGroup = nullptr;
    std::size_t qteCount = 0, curQteIndex = 0, curAttackIndex = 0, curEffectIndex = 0, curSoundIndex = 0;
    bool isPlayQte = false;

    std::vector<Ref<BossStone>> stoneList;
    bool isBossStone = false;  // the phase of stones
    int curStoneCount = 0;     // still to throw
    float curDelay = 0, curInterval = 0, curStoneShift = 0;
};
