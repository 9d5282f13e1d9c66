#pragma once
#include "game/runner/fight/Swiped.h"

class ClipPlayer;
class EnemyAppear;
class EnemyDeadMode;
class EnemyManager;
class Model;

// The figure that a spawn point puts on the road: its clips, parts and measures. Its `manager` has the rules.
class Enemy : public Swiped {
public:
    // Clips. Those that are empty are passed over
    std::string actionName, runName, attackName, leftHurtName, rightHurtName, die1Name, die2Name;
    std::string flyUpName, flyStayName, flyHurtName, fallName, flyDeadName;
    int actionKeyFrame = 0, totalActionFrame = 1;  // from there on its entrance leaves it open to blows

    float runSpeed = 80;
    float hurtDistance = 0, hurtHeight = 0, hurtTime = 0.3f;  // of the hop after a blow
    float deadDistance = 0;                                   // nearer to the hero it always dies in the first way

    // Thrown up by the killing blow
    int flyUpPercentage = 0;
    float flyHeight = 30, backSpeed = 0, flyStayTime = 0, startStayTime = 0;

    // Held in the air by a jump attack
    int jumpPercentage = 0;
    float timeScale = 0.2f, stayTime = 5, addStayTime = 0;  // the last only in the lesson

    Ref<Node> relive, model, headTrans, blood, jumpAttack, forzen, warnEffect;
    Ref<Node> normalAttack;                       // its child "collider" is what a finger hits
    Ref<Node> airTarget;                          // what a finger hits during a jump attack
    Ref<Node> normalActiveCollider;               // the hero wakes it there
    std::vector<Ref<Node>> actionActiveCollider;  // the same in action mode: near, middle, far
    std::vector<Ref<Node>> deadTrans;             // where it ends: first death clip, second, after a flight
    Ref<EnemyDeadMode> deadEffect;
    Ref<EnemyAppear> enemyAppear;
    Ref<ClipPlayer> animation;
    Ref<EnemyManager> manager;

    static constexpr const char *WOLF = "yelang", *GHOUL = "shigui", *TREE = "shuguai", *BOMB = "bomb";  // tags
    bool isKind(std::string_view kind) const { return node().tag == kind; }

    void PauseAnimation();
    void ResumeAnimation();
    void ResetAniamtion();  // the speeds of its kind
    void showBlood(bool wanted);
    void OnSwipe(bool isLeft, Point place) override;
    void created() override;
    void frameStep(float) override { fitToView(); }
    static void describe(Description<Enemy>& d);

private:
    void fitToView();

    bool isPaused = false, wantsBlood = false;
    Ref<Model> look;
};
