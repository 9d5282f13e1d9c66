#pragma once
#include "engine/scene/Component.h"

// Plays the skills of hero and pet, one at a time. A skill is named by its row in the skill table: two of
// each hero in their order, then one of each pet.
class SkillManager : public Component {
public:
    bool playSkill = false;
    bool waitPlaySkill = false;        // the pet's blow is on its way: the world waits
    bool isProtectedBoss = false;      // the slide boss takes one hit of each play

    bool CanPlaySkill(int id, bool ignoreFlyAir) const;
    bool CharacterSkillEvent(int id, int count, float interval, float duration, bool ignoreFlyAir, bool skipCondition);        // false: not now
    void Logic(float dt);              // the hero calls it in each fixed step
    void Reset();                      // ends what plays
    int GetFirstPetIndex() const;
    bool IsPlayingSkill() const { return playSkill || waitPlaySkill; }
    bool CheckSkillInvisible() const;
    bool CheckSkillPetCoin() const;
    static void describe(Description<SkillManager>& d);
};
