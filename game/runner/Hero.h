#pragma once
#include "engine/scene/Component.h"
#include "game/basics/Scale.h"
#include "game/runner/PlayerRun.h"

class FollowMan;
class ModelControl;
class PetControl;
class PlayerAttribute;
class PlayerLife;
class PlayerMoves;
class PlayerView;
class RunBoss;
class SchoolBus;
class SkillManager;
class WingControl;

enum class PlayerState { initing, normal, idle, dead, pause };

// What the road, the enemies and the skills ask of the running hero. `Player` is all of him. Include Player.h only for
// what is missing here: it changes more often, and each change rebuilds whoever includes it.
class Hero : public Component, public PlayerRun {
public:
    static Ref<Hero> self;  // the same object as Player::self

    bool CheckGamePause() const;                   // paused or dead: what moves by itself stands still (see GameConfig::IsGamePause, too)
    bool CheckGamePauseWithoutPlayerDead() const;  // the same, but only the offer to revive counts, not death itself
    Vec3 GetForwardDirection() const { return m_forwardDirection; }

    void attack();
    bool OnHurt(int lostBlood);     // true: it cost hit points
    bool wound(int lostBlood = 1);  // OnHurt, and Dead if no hit points are left after it
    void Dead(bool isHitWall);      // once a life

    void stopToFight();  // here, at a stop or before a boss, until it calls runOn()
    void runOn();        // also a giant who is away from his post
    bool leavePost();    // as a giant he may, for a while; false: he stands at none
    void backToPost();   // if the stop still wants him
    bool isAwayFromPost() const { return isHeldByStop && !stopRunInBossLevel; }

    PlayerState m_playerState = PlayerState::initing;
    bool isRestart = false;  // until the opening begins again: nothing hurts him, no trigger counts
    int CharacterIndex = 0;  // the hero's item id - 100
    Vec3 m_forwardDirection{0, 0, 1};
    float attackDistance = Scale::ATTACK_REACH;  // below 0: reaches behind him
    float enemyVisibleDistance = Scale::ENEMIES_SEEN;

    // His own parts
    Ref<PlayerAttribute> attribute;
    Ref<PlayerMoves> moves;
    Ref<PlayerLife> life;
    Ref<PlayerView> view;
    Ref<SkillManager> skillManager;
    Ref<WingControl> wingControl;

    // Parts that a model, level or scene brings; null without one
    Ref<ModelControl> modelControl;
    Ref<PetControl> petControl;
    Ref<SchoolBus> schoolBus;
    Ref<RunBoss> boss;  // whichever he fights
    Ref<FollowMan> followMan;
};
