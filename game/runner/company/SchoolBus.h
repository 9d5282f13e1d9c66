#pragma once
#include "engine/scene/Component.h"

class ClipPlayer;
class RunBoss;

// The bus that the hero escorts. It drives off at the start and then keeps a gap ahead of him. Road enemies aim
// at it; when its health is gone, he has lost. On boss levels a boss rides on its roof.
class SchoolBus : public Component {
public:
    Ref<Node> blood;  // its health bar
    int maxHp = 10;

    void Logic(float dt);  // RunDirector calls it in each fixed step
    void OnStart();        // also brings the boss who slides on its roof, if it is his level
    void OnQteStart();     // also brings the one whose targets are tapped. Both are hidden until InitBoss.
    void Init();           // the hero revives
    void Restart();
    void InitBoss();
    void ResetBoss();
    bool OnHurt(int lostBlood, bool isDead);  // true: its health is gone
    void dent() { OnHurt(1, false); }         // a slip of the hero against the boss on the roof: the level is rated by the bus's health
    Ref<RunBoss> GetBossQTE() const { return protectedBossQTE; }  // whoever rides on it; null on other levels
    void PauseAnimation();
    void ResumeAnimation();
    void enabled() override { Restart(); }
    static void describe(Description<SchoolBus>& d);

private:
    void keepGap(float dt);
    void mountBoss();

    // Set in the template
    std::string runName, hurtName;
    float distance = 130, bossDistance = 60;     // the gap to which it settles; on boss levels
    float maxDistance = 200, acceleration = 60;  // the widest gap, and its change in a second
    Ref<Node> qtePoint;
    Ref<ClipPlayer> ani;

    Ref<RunBoss> protectedBossQTE;
    float interval = 0;  // the gap now
    bool startDrive = false, isMaxDistance = false, isPause = false;
};
