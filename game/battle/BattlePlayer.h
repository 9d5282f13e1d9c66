#pragma once
#include "engine/base/Vec.h"
#include "game/battle/BattleFigure.h"

class ClipPlayer;
struct ArenaAttackEvent;
struct PetEquipeStatusChangeEvent;

// One hero's slot in a battle. In his turn he dashes off, appears at the boss, strikes and returns; the slot itself
// stays where it is. A turn that has begun is played to its end, also when the battle ends meanwhile.
class BattlePlayer : public BattleFigure {
public:
    int roleId = 0;  // his item; 0 in an empty slot
    int curHp = 0, attack = 0;
    bool isSelfDead = false;

    bool isPresent() const { return roleId >= 100; }
    void SetModelControl(Node& roleTrans, std::string_view data, Ref<Node> pet);
    virtual void SetBaseModelControl(Node& roleTrans, std::string_view data, Ref<Node> pet);
    void SetModelWing();
    void SetNormalDate(int att);  // that attack and full blood
    void CreatePet(PetIndex petId, bool nextLevel);
    void playRun();
    void revive();  // he stands up and queues his turn

    void AttackLogicStart() { AddEventToFightList(); }
    void AddEventToFightList();  // queues his turn, unless he is dead
    void PlayerAttackLogic();
    Routine PlayerAttackMainLogic();
    void SetThisEventEnd();

    void QTEResultLogic(bool isSuccess);
    void BossSkillAttackLogic(int demage);
    void OnSelfHurt(int lostBlood, bool isCrit);
    void HurtAnimation();
    void PlayDeadAni();
    static void NewMethod(Node& poolObject, Node& parent, Vec3 pos);  // shows an effect there from its start

    void created() override;
    void frameStep(float dt) override;
    static void describe(Description<BattlePlayer>& d);

private:
    int slot() const;
    void showCut();
    void OnPlayerAttackEvent(ArenaAttackEvent& event);
    void OnPetChangeEvent(PetEquipeStatusChangeEvent& event);

    Ref<ClipPlayer> pveAnimation;  // lends the clips to a figure that has none of them; some heroes have a blow of their own
    std::string aniName_RunStart, aniName_Attack, aniName_RunBack;
    std::string comeback;  // the clip with which the revived open the fight again, in place of aniName_RunStart
    bool comesBack = false;
    Point StandPosition;
    bool isTeachFristEnterPVEUI = false;  // the teaching battle is behind the player
};
