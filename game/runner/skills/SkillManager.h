#pragma once
#include "game/runner/PlayerPart.h"

class ModelControl;
struct SkillControl;
struct SkillFireArrowObject;

// Plays the skills of hero and pet, one at a time; nothing hurts him meanwhile, and he blinks afterwards. A skill
// is named by its row in the skill table (SkillControl.h). Most release objects from the pool, one after another,
// and end when the last of them is gone. Three change the hero himself for a while.
class SkillManager : public PlayerPart {
public:
    static constexpr int FIRE_ARROWS = 1, GIANT = 3, INVISIBLE = 5;     // heroes' skills with rules of their own
    static constexpr int PET_SINGLE = 2, PET_COINS = 3, PET_GIANT = 4;  // the same of pets, counted from GetFirstPetIndex()

    bool playSkill = false;
    bool waitPlaySkill = false;    // the pet's blow is on its way: the world waits
    bool isProtectedBoss = false;  // the slide boss takes one hit of each play
    bool isFollowMan = false;      // it acts on the companion; every start takes it back to the hero

    void SetPlayer(Player& player, bool level);  // binds it to his figure; no skill starts before
    Ref<ModelControl> GetModelControl() const;

    bool CanPlaySkill(int id, bool ignoreFlyAir) const;
    // `count` objects, at least one, `interval` seconds apart; or a change of `duration` seconds. False: not now.
    bool CharacterSkillEvent(int id, int count, float interval, float duration, bool ignoreFlyAir, bool skipCondition);
    bool ReleaseFound(int id);      // a hero's skill that he has picked up, as strong as the weapon that carries it
    void Logic(float dt);           // RunDirector calls it in each fixed step
    void Reset();                   // ends what plays
    Ref<Node> CreateSkillObject();  // releases the next object of the skill that plays; null if the pool has none
    void PlaySkillOver();           // undoes what the skill did to hero and camera
    void stopWaiting();             // for the pet's blow, which had locked the lanes

    int GetFirstPetIndex() const;
    bool IsPlayingSkill() const { return playSkill || waitPlaySkill; }
    bool CheckSkillInvisible() const { return playSkill && skillId == INVISIBLE; }
    bool CheckSkillPetCoin() const { return playSkill && isPets(PET_COINS); }
    bool CheckSkillProtected() const { return false; }  // traps ask; no skill protects in that way
    static bool heroIsHeld(bool ignoreFlyAir);          // by the run, so that no skill may start, nor the super skill
    static void describe(Description<SkillManager>& d);

private:
    const SkillControl& row() const;
    bool isPets(int index) const { return skillId == GetFirstPetIndex() + index; }
    bool transforms() const { return skillId == GIANT || isPets(PET_GIANT); }
    const SkillFireArrowObject* rockets() const;  // null if it has none

    void transform();
    bool startObjects(int count);
    Point nextPlace(const Node& object);
    void releaseNext(float dt);
    void moveObjects(float dt);
    void finish();

    int skillId = 0;
    Ref<ModelControl> modelControl;
    int skillCount = 0;  // objects still to let go
    float interval = 0, duration = 0, curTime = 0;
    std::size_t fireArrowIndex = 0;    // the next slot
    std::vector<Ref<Node>> skillList;  // objects under way
};
