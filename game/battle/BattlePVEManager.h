#pragma once
#include "engine/base/Vec.h"
#include "engine/scene/Component.h"
#include "game/battle/rules/BattleSetup.h"
#include "game/battle/rules/FightEventList.h"

class BattlePlayer;
struct ArenaAttackEvent;
struct BossQTEResultEvent;
struct PVEUIEvent;

enum class BossAttackSide { 左边, 右边 };  // the slot of the hero who is attacked

// The rules of a battle: two heroes with their pets against the day's boss. It walks the heroes in, starts the events
// of the queue one after another, turns every hit into lost blood, and settles the result.
//
// loading → walk-in → fight (from the display's "gamestart") → ended → settled, or revived and fighting again
//
// The player's first battle teaches: its events are fixed, and it can't be lost.
class BattlePVEManager : public Component {
public:
    static inline Ref<BattlePVEManager> self;
    std::vector<Ref<BattlePlayer>> battlePlayer;  // the player's hero, then the assisting one
    BossAttackSide attackedRoleSide = BossAttackSide::左边;
    int fightCount = 0;  // battles won today when this one was loaded: how strong the boss is
    bool isGameStart = false, isGameEnd = false;

    // Start and end
    Routine LoadRoleModel(int player1Id, int pet1Id, int player2Id, int pet2Id);
    void PlayersDead();  // one hero has died
    void BossDead();
    void GameOver(bool isPlayerWin, float time);  // once; the result shows `time` seconds later than usual
    bool isWin() const { return isPlayerWin; }
    void BuyCallHelpToRelive();  // the heroes are whole again; the boss keeps his wounds

    // The queue
    void AddEventAtIndex(std::string_view eve, int index = FightEventList::END) { fightEventList.insert(eve, index); }
    int CanInSertEventIndex() const { return fightEventList.placeForSkill(); }
    void GetEventFinish();
    void RemoveEvent(std::string_view eve) { fightEventList.remove(eve); }
    const std::vector<std::string>& events() const { return fightEventList.events(); }

    // The team
    int backIndexOfRole(int roleId) const;  // 0 for a hero who isn't in it
    int backRoleCount() const;
    int GetFristRoleID() const { return PVEIds[0].id; }
    bool BackIsPlayerLivingByIndex(int i) const;  // despite its name, true if he is dead or there is no such slot
    float GetTotalFight() const;
    void SetPlayersWeapon(int arrayIndex, int weaponId);  // the weapon's tier
    void UpdateAllIds(int roleId, int petId);

    // Hits
    void BossHurtedByNromalAttack(double value);  // as a share of the boss's full blood
    void BossNormalAttackFightBack(bool isBack);  // true: the player has fended the attack off
    void BossSkillToPlayers(int demage);
    void SkillFingerHitBoss(Point hitPoint);
    Routine BossBeSkilledAttack(int demage);
    void PlayQTE(float speed);  // slows the heroes' clips
    void StopQtePlayer();       // freezes them

    void created() override;
    void enabled() override { isTeachFristEnterPVE = BattleSetup::isTaught(); }
    void frameStep(float dt) override;
    void removed() override;
    static void describe(Description<BattlePVEManager>& d);

private:
    int bossBlood() const;
    bool isStrong() const;
    void InitObject(int slot);
    void walkIn(float dt);
    void CheckFightEvent();
    void CheckBossLogic();
    void SetPlayerInitDate();
    void OnGetPVEUIEvent(PVEUIEvent& event);
    void OnQTEResultEvent(BossQTEResultEvent& event);
    void OnPlayerAttackEvent(ArenaAttackEvent& event);
    Routine Account(float time, std::string reward, int pending);

    std::vector<Ref<Node>> arrivedPoint;
    float playerMoveSpeed = 100;
    float finishDelayTime = 3.5f;
    int teachPlayerFight = 5000;                            // the fight value lent to the team in the teaching battle
    int QTEArrivedDemage = 100, QTENotArrivedDemage = 100;  // for each tap of a failed defence: of a strong team, of another

    BattlePlayerModel PVEIds[BattleSetup::HEROES];
    FightEventList fightEventList;
    float fightTotalValue = 0;
    int survivalNum = 0;
    bool isLoaded = false, isAllArrived = false, isPlayerWin = false;
    bool isTeachFristEnterPVE = false;  // the teaching battle is behind the player
    bool isBossCanFingerHit = false;
    bool isBloodLessThen70 = false, isBloodLessThen50 = false, isBloodLessThen25 = false;  // that skill was queued
};
