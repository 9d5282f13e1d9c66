#pragma once
#include "engine/scene/Node.h"
#include "game/facade/UICurrencyType.h"
#include "game/facade/UISkillType.h"
#include "game/facade/UIStoryType.h"

enum class UILittleMapState { come_Idle, come_in, come_out };

// What the run asks the older run panels to show, and what they ask of the run. A part of NimUIInterface.
//
// The run writes a request, along with its position if it has one. The panel that shows it checks it each frame and
// resets it to the value for "nothing": false, 0 or −1, as initialised here.
class RunDisplay {
public:
    void clearRequests() { *this = {}; }  // also the lasting values: a new scene starts afresh

    // Requests
    int getCheckAddHP() const { return addHp; }
    void setCheckAddHp(int value) { addHp = value; }
    Vec3 getAddHPPosition() const { return HpShowPosition; }
    void setAddHpPosition(Vec3 at) { HpShowPosition = at; }
    int getHpdropValue() const { return DropHpValue; }
    void setHpdropValue(int value) { DropHpValue = value; }
    Vec3 HpDropP;
    int getEnemyDiedAddValue() const { return DiedAddValue; }
    void setEnemyDiedAddValue(int value) { DiedAddValue = value; }
    bool getIsSkillAddTime() const { return isSkillshowtime; }
    void SetSkillAddTime(bool wanted) { isSkillshowtime = wanted; }
    Vec3 getSkillAddPosition() const { return skillzhakai; }
    void setSkillAddPosition(Vec3 at) { skillzhakai = at; }
    bool getIsBombCoin() const { return isBombCoinTime; }
    void setBombCoin(bool wanted) { isBombCoinTime = wanted; }
    Vec3 GetBombCoinPosition() const { return coinposition; }
    void setBombCoinPosition(Vec3 at) { coinposition = at; }
    bool getBiaoXue() const { return isBiaoXueTime; }
    void setBiaoXue(bool wanted) { isBiaoXueTime = wanted; }
    Vec3 GetBiaoXuePosition() const { return biaoxueposition; }
    void setBiaoXuenPosition(Vec3 at) { biaoxueposition = at; }
    int getXiaLaKuang() const { return xialaKuangIndex; }  // the index of the banner's text
    void setXiaLaKuang(UIStoryType story) { xialaKuangIndex = int(story) - 1; }
    int isTimeToInstructGame() const { return GameInstructIndex; }
    void setInstructGame(int step) { GameInstructIndex = step; }
    int GetLeftBtnIndex() const { return LeftButtonIndex; }
    void SetLeftBtnIndex(int index) { LeftButtonIndex = index; }
    int GetSystemTipsIndex() const { return SystemIndex; }
    void SetSystemTipsIndex(int index) { SystemIndex = index; }
    bool GetYiJiBiSha() const { return YiJiBiSha; }  // the banner of the one-hit kill
    void SetYiJiBiSha(bool wanted) { YiJiBiSha = wanted; }
    Vec3 GetYJBSPosition() const { return YJBS_P; }
    void SetYJBSPosition(Vec3 at) { YJBS_P = at; }
    bool getReadyAttack() const { return ReadyAttackTime; }
    void setReadyAttack(bool wanted) { ReadyAttackTime = wanted; }
    bool getWarningTimeNow() const { return LevelUpWarning; }
    void setWarningTimeNow(bool wanted) { LevelUpWarning = wanted; }
    bool isComboTime() const { return combonow; }
    void setComboTime(bool wanted) { combonow = wanted; }
    int getComboValue() const { return comboValue; }
    void setComboValue(int count) { comboValue = count; }
    bool isRoleHurt() const { return ishurt; }
    void setRoleHurt(bool wanted) { ishurt = wanted; }
    bool getIsMissionEndd() const { return isEnd; }
    void setIsMissionEnd(bool wanted) { isEnd = wanted; }
    bool getIsMissionFailed() const { return isFailed; }
    void setIsMissionFailed(bool wanted) { isFailed = wanted; }
    bool getBaoxiangTime() const { return isBaoxiangTime; }
    void setBaoxiangTime(bool wanted) { isBaoxiangTime = wanted; }
    Vec3 GetBaoXiangPosition() const { return Baoxiang_position; }
    void SetBaoXiangPosition(Vec3 at) { Baoxiang_position = at; }

    // Lasting values
    int getCurMission() const { return MissionID; }  // −1 after its end was shown
    void setCurMission(int mission) { MissionID = mission; }
    int getCurrentMissionValue() const { return currentMissonValue; }
    void setCurrentMissonValue(int value) { currentMissonValue = value; }
    int getChaseAfterDistance() const { return ChaseAfterdistance; }
    void setChaseAfterDistance(int distance) { ChaseAfterdistance = distance; }
    int MaxChaseAfterdistance = 100;
    void setMaxChaseAfterDistance(int distance);  // when a new chase begins
    bool isNewChase = false;                      // the panel hasn't noticed yet that one has begun
    bool getWarning() const { return warningTime; }
    void setWarning(bool shown) { warningTime = shown; }
    float getReadyTime() const { return ReadyTime; }  // seconds for which the banners are shown
    void setReadyTime(float seconds) { ReadyTime = seconds; }
    float getWarningTime() const { return LevelUpWarningTime; }
    void setWarningTime(float seconds) { LevelUpWarningTime = seconds; }
    int getTipsShowIndex() const { return tipsIndex; }
    void setTipsShowIndex(int index) { tipsIndex = index; }
    int getToolsIndex(int slot) const;  // −1: that tool has no button
    void setToolsIndex(UICurrencyType tool, int index);
    Ref<Node> operateEffectionObj() const { return effection; }  // the effect that follows a swiping finger
    void setoperateEffectionObj(const Ref<Node>& effect) { effection = effect; }
    bool getSkillNone() const { return isSkillthere; }  // true: the hero has a skill
    void setSkillNone(bool isskillNone) { isSkillthere = !isskillNone; }
    UILittleMapState getLittleMapShow() const { return showLittleMap; }
    void setLittleMapShow(UILittleMapState state) { showLittleMap = state; }
    int getDistance(int = 0) const { return distance; }
    void setDistance(int value) { distance = value; }
    float getScore() const { return score; }
    void addScore(float value) { score = value; }  // replaces the score, like addKillNumber() the kills
    void addKillNumber(int value) { EnemykillValue = value; }

    // What the panels ask of the running game
    int getKillNumber() const;
    int GetShowEnemykill() const { return getKillNumber(); }
    int GetShowCoin() const;
    int GetShowDistance() const;
    int GetShowMaxCombo() const { return 0; }
    int getHeroLeftLife() const;
    bool isGameOver() const;
    void ContinueGame();
    float getToolsUseTime(UICurrencyType tool) const;
    int getSkillsUseTime(int, int) const { return -1; }
    static constexpr float OFFER_TIME = 5;  // seconds for which the older run panel offers a tool
    float getShieldTime() const;            // that time; 0 without the panel
    static Vec2 getResoureWH();             // the size for which screens are designed
    int getPauseUpdateGoto(int) const { return 1; }
    void RunClickLeft_YiJiBiSha();
    void RunClickLeft_DiJiZhuiSha();
    void RunClickLeft_protect();
    bool SetSkillValue(UISkillType type, int skill_time);  // maps Specific_1 and Specific_2 to the skills of the selected hero

private:
    int addHp = 0, DropHpValue = 0, DiedAddValue = 0, xialaKuangIndex = -1, GameInstructIndex = -1, LeftButtonIndex = -1, SystemIndex = -1,
        comboValue = 0, MissionID = 1, currentMissonValue = 0, ChaseAfterdistance = 100, tipsIndex = -1, distance = 0, EnemykillValue = 0;
    int toolsIndex[5] = {-1, -1, -1, -1, -1};
    bool isSkillshowtime = false, isBombCoinTime = false, isBiaoXueTime = false, YiJiBiSha = false, ReadyAttackTime = false, LevelUpWarning = false,
         combonow = false, ishurt = false, isEnd = false, isFailed = false, isBaoxiangTime = false, warningTime = false, isSkillthere = false;
    float ReadyTime = 2, LevelUpWarningTime = 2, score = 0;
    Vec3 HpShowPosition, skillzhakai, coinposition, biaoxueposition, YJBS_P, Baoxiang_position;
    Ref<Node> effection;
    UILittleMapState showLittleMap = UILittleMapState::come_Idle;
};
